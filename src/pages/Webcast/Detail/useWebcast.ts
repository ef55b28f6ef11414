import { useState } from 'react'
import { existing } from '@/api/failure'
import { useLoginChanges } from '@/hooks/useLoginChanges'
import { useRecord } from '@/hooks/useRecord'
import { I18N } from '@/i18n'
import { setMiniProgramTitle } from '@/platform/weChatBrowser'
import type { ScreenProps, WebcastScreens } from '@/routes/routes'
import { preventAutomaticSignIn, signInAutomatically } from '@/routes/weChatVisit'
import { getLiveInfo, type LiveDetail, type Webcast } from '@/services/live/webcasts'
import { useDispatch } from '@/store'
import { filledForms } from '../filledForms'
import { type Gate, gateOf } from './gates'

export type OpenedWebcast = LiveDetail & {
  webcast: Webcast
  gate?: Gate
  /** The last login token when the webcast was loaded, see `useLoginChanges`. Empty if there was none. */
  login: string
}

export function useWebcast({ route, navigation }: ScreenProps<WebcastScreens, 'WebcastDetail'>) {
  const { liveId, wxError } = route.params
  const dispatch = useDispatch()
  const [signOuts, setSignOuts] = useState(0)
  // A sign-out changes the record's name below. So the webcast disappears, and is loaded again.
  const login = useLoginChanges({ onSignOut: () => setSignOuts((count) => count + 1) })

  async function load(): Promise<OpenedWebcast> {
    const detail = await dispatch(getLiveInfo(liveId))
    const webcast = existing(detail?.liveInfoModel, '直播不存在')
    const isEnglish = webcast.isEnglish === 2
    navigation.setOptions({ title: isEnglish ? 'Live broadcast details' : titleOf(webcast) })
    // If the user has opened another page by now, that page must keep its language, and stay open.
    const isShown = navigation.isFocused()
    if (isShown) {
      setMiniProgramTitle(webcast.meetName)
      await I18N.setLanguage(isEnglish ? 'en' : 'zh').catch(() => {})
    }
    if (isShown && detail.isNeedLogin === 'Y' && (await signInByWeChat().catch(() => false))) {
      return { ...detail, webcast, login, gate: 'WECHAT' }
    }
    const hasSentForm = await filledForms().has(detail.liveGroup?.id, liveId)
    return { ...detail, webcast, login, gate: gateOf(detail, hasSentForm) }
  }

  /** Tries to sign the user in by a redirect to WeChat. Resolves to whether the browser is redirected. */
  async function signInByWeChat() {
    if (wxError) {
      await preventAutomaticSignIn()
      // The user may share the address of this page, and the error doesn't concern anybody else.
      navigation.setParams({ wxError: undefined })
    }
    const params = { screen: 'WebcastDetail', params: { liveId } }
    const back = [{ name: 'Home' as const }, { name: 'Webcast' as const, params }]
    return signInAutomatically({ success: back, fail: back })
  }

  const { record, ...loading } = useRecord(`${liveId} ${signOuts}`, load, '直播加载失败')
  // The record was loaded before the user signed in, so it doesn't show whether she has registered.
  const isOutdated = record?.isNeedLogin === 'Y' && record.login !== login
  return { ...loading, record: isOutdated ? undefined : record }
}

function titleOf({ meetName }: Webcast): string {
  if (!meetName) return '直播详情'
  return meetName.length > 12 ? `${meetName.slice(0, 9)}...` : meetName
}
