import { useRef } from 'react'
import { asFailure, isGone } from '@/api/failure'
import { useImagePreview } from '@/components/ImagePreview'
import { loginPopup } from '@/components/LoginPopup'
import type { MeetJoinState } from '@/components/Meet/MeetJoinWrapper'
import { showFailure, toast } from '@/components/Toast/toasts'
import { config } from '@/config'
import { useNavigation } from '@/hooks/useNavigation'
import { openLink } from '@/routes/links'
import { getTokenUuid } from '@/services/common'
import { createCert, getMeetDetailItem } from '@/services/meet/meeting'
import type { MeetResource } from '@/services/meet/types'
import { useDispatch } from '@/store'
import { encodeFields } from '@/utils/encodeFields'
import { useAssessment } from './useAssessment'
import { useQuestions } from './useQuestions'

type Entry = Partial<MeetResource>

const NO_CERTIFICATE = '证书生成失败'

type Options = {
  /** Opens the guide page of an entry. */
  openGuide: (entry: Entry) => void
  /** Opens the entry if it is available before the fee is paid. Returns whether it did so. */
  openFree?: (entry: Entry) => boolean
  /** In the default layout, visitors can open free entries, and the `fallbackScreens` are always used. */
  isDefault?: boolean
}

/** Returns a function that opens an entry of a meeting's menu. All layouts use it. */
export function useThemeMenu(meeting: MeetJoinState, { openGuide, openFree, isDefault }: Options) {
  const { meetInfo, loginStatus, isPaySuccess, registration } = meeting
  const { id: meetId } = meetInfo
  const dispatch = useDispatch()
  const { navigate, isFocused } = useNavigation()
  const { showImagePreview } = useImagePreview()
  const openAssessment = useAssessment(meetId)
  const openQuestions = useQuestions(meetInfo)
  const waiting = useRef(new Set<string | undefined>())

  const openWebcast = ({ skipUrl: liveId = '' }: Entry) =>
    navigate('Webcast', { screen: 'WebcastDetail', params: { liveId } })

  const screens: Record<string, (entry: Entry) => unknown> = {
    meetCourse: ({ id: resourceColumnId = '' }) =>
      navigate('Course', { screen: 'MyCourseSearch', params: { meetId, resourceColumnId } }),
    url: openWebcast,
    replayurl: openWebcast,
    photourl: ({ skipUrl: id = '' }) => navigate('Meet', { screen: 'Photo', params: { id } }),
    certificateurl: openCertificate,
    otherurl: ({ skipUrl = '' }) => openPage(skipUrl),
  }
  /** In the themed layouts, these open only if the entry has no guide page. */
  const fallbackScreens: typeof screens = {
    meetContribute: openContribution,
    assessment: ({ id = '' }) => openAssessment(id),
    meetForm: ({ id = '' }) => openQuestions(id),
    accommodation: () => navigate('Meet', { screen: 'Accommodation', params: { id: meetId } }),
  }

  async function openPage(address: string) {
    if (!(await openLink(address))) toast.show('网页无法打开')
  }

  async function openContribution() {
    const uuid = await dispatch(getTokenUuid())
    const address = `${config.contributionUrl}/entry/login?${encodeFields({ uuid })}`
    if (isFocused()) await openPage(address)
  }

  async function openCertificate() {
    const hide = toast.show('证书生成中...', { duration: 0 })
    const url = await dispatch(createCert(meetId))
      .catch((reason) => {
        throw asFailure(reason, NO_CERTIFICATE)
      })
      .finally(hide)
    if (!url) toast.show(NO_CERTIFICATE)
    else if (isFocused()) showImagePreview({ imageUrls: [{ url }] })
  }

  /** A guide with `isInnerH5` needs `content` or `outH5Url`, too: the platform's web page shows them. */
  async function hasGuide({ id = '' }: Entry): Promise<boolean> {
    const guide = await dispatch(getMeetDetailItem(id)).catch((reason) => {
      if (!isGone(reason)) throw reason
    })
    return !!(guide?.content || guide?.outH5Url)
  }

  async function open(entry: Entry) {
    const { resourceType = '', needPayed } = entry
    const isLocked = needPayed === 'Y'
    const mustSignIn = meetInfo.needLogin === 'Y' && (isLocked || !isDefault)
    if (mustSignIn && registration.isSignedOut) return loginPopup.askForLogin()
    if (openFree?.(entry)) return
    if (isLocked && !isPaySuccess) {
      const isKnown = loginStatus !== undefined
      return toast.show(isKnown ? '该功能缴费完成后才可使用' : '正在确认您的缴费信息，请稍后再试')
    }

    const openScreen = screens[resourceType]
    if (openScreen) return openScreen(entry)
    const openFallback = fallbackScreens[resourceType]
    if (openFallback && (isDefault || !(await hasGuide(entry)))) return openFallback(entry)
    openGuide(entry)
  }

  /** While one tile waits for a response, the user can still press the others. */
  return async function press(entry: Entry) {
    const tile = entry.id ?? entry.resourceType
    if (waiting.current.has(tile)) return
    waiting.current.add(tile)
    try {
      await open(entry)
    } catch (failure) {
      showFailure(failure, '打开失败')
    }
    waiting.current.delete(tile)
  }
}
