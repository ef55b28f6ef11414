/*
 * Gives the cover of a webcast its button: `buttonFor` turns an action into a label and a press
 * handler, or into undefined if there is nothing to press. The handlers navigate, open the login
 * popup or load the webcast again through `loading`.
 */
import { useLoginPopup } from '@/components/LoginPopup'
import type { NoticeProps } from '@/components/Notice'
import { useNavigation } from '@/hooks/useNavigation'
import type { CoverAction } from './gates'
import type { OpenedWebcast } from './useWebcast'

export function useCoverButton(opened: OpenedWebcast | undefined, loading: NoticeProps) {
  const { navigate } = useNavigation()
  const { askForLogin } = useLoginPopup()

  return function buttonFor(action?: CoverAction) {
    if (action === 'list') {
      return { label: '更多直播', onPress: () => navigate('Webcast', { screen: 'WebcastList' }) }
    }
    if (action === 'reload') {
      return { label: loading.isLoading ? '刷新中' : '刷新', onPress: loading.reload }
    }
    // The actions above work without a loaded webcast. Those below are left out until there is
    // one.
    if (!opened || !action) return undefined
    const { id: liveId, meetId } = opened.webcast
    switch (action) {
      case 'login':
        return { label: '登录', onPress: askForLogin }
      case 'form': {
        const params = { liveId, needLogin: opened.isNeedLogin }
        return {
          label: '去填写',
          onPress: () => navigate('Webcast', { screen: 'WebcastForm', params }),
        }
      }
      case 'meeting': {
        const params = { id: meetId ?? '' }
        return {
          label: '查看会议',
          onPress: () => navigate('Meet', { screen: 'MeetDetail', params }),
        }
      }
    }
  }
}
