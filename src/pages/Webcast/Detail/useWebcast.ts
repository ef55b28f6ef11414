import { useState } from 'react'
import { existing } from '@/api/failure'
import { useLogin } from '@/hooks/useLogin'
import { useRecord } from '@/hooks/useRecord'
import { I18N } from '@/i18n'
import { setMiniProgramTitle } from '@/platform/weChatBrowser'
import type { ScreenProps, WebcastScreens } from '@/routes/routes'
import { preventAutomaticSignIn, signInAutomatically } from '@/routes/weChatVisit'
import { getLiveInfo, type LiveDetail, type Webcast } from '@/services/live/webcasts'
import { useDispatch } from '@/store'
import { formMarks } from '../formMarks'
import { type Gate, gateOf } from './gates'

export type OpenedWebcast = LiveDetail & {
  webcast: Webcast
  gate?: Gate
  /** The login under which it was loaded; empty for a visitor. */
  login: string
}

/** Loads a webcast as this viewer may see it. */
export function useWebcast({ route, navigation }: ScreenProps<WebcastScreens, 'WebcastDetail'>) {
  const { liveId, wxError } = route.params
  const dispatch = useDispatch()
  const [signOuts, setSignOuts] = useState(0)
  // What her login has opened closes with it.
  const login = useLogin({ onSignOut: () => setSignOuts((count) => count + 1) })

  async function load(): Promise<OpenedWebcast> {
    const detail = await dispatch(getLiveInfo(liveId))
    const webcast = existing(detail?.liveInfoModel, '直播不存在')
    const isEnglish = webcast.isEnglish === 2
    navigation.setOptions({ title: isEnglish ? 'Live broadcast details' : titleOf(webcast) })
    // Late answers must neither translate nor leave the page that she is on by now.
    const isShown = navigation.isFocused()
    if (isShown) {
      setMiniProgramTitle(webcast.meetName)
      await I18N.setLanguage(isEnglish ? 'en' : 'zh').catch(() => {})
    }
    if (isShown && detail.isNeedLogin === 'Y' && (await isLeftToWeChat().catch(() => false))) {
      return { ...detail, webcast, login, gate: 'WECHAT' }
    }
    const hasForm = await formMarks().has(detail.liveGroup?.id, liveId)
    return { ...detail, webcast, login, gate: gateOf(detail, hasForm) }
  }

  /** In WeChat's browser she is signed in without a press. */
  async function isLeftToWeChat() {
    if (wxError) {
      await preventAutomaticSignIn()
      // Whoever gets this address from her is somebody else.
      navigation.setParams({ wxError: undefined })
    }
    const params = { screen: 'WebcastDetail', params: { liveId } }
    const back = [{ name: 'Home' as const }, { name: 'Webcast' as const, params }]
    return signInAutomatically({ success: back, fail: back })
  }

  const { record, ...loading } = useRecord(`${liveId} ${signOuts}`, load, '直播加载失败')
  // Her sign-in may be all that it wanted: what stood there before would sell her a registration.
  const isOver = record?.isNeedLogin === 'Y' && record.login !== login
  return { ...loading, record: isOver ? undefined : record }
}

function titleOf({ meetName }: Webcast): string {
  if (!meetName) return '直播详情'
  return meetName.length > 12 ? `${meetName.slice(0, 9)}...` : meetName
}
