import { useEffect } from 'react'
import { useLoginPopup } from '@/components/LoginPopup'
import { isPaid } from '@/components/Meet/status'
import { useDialog } from '@/components/Modal/dialog'
import { useNavigation } from '@/hooks/useNavigation'
import { usePolling } from '@/hooks/usePolling'
import { useStableCallback } from '@/hooks/useStableCallback'
import type { ScreenProps, WebcastScreens } from '@/routes/routes'
import type { MeetInfo } from '@/services/meet/types'
import type { OpenedWebcast } from './useWebcast'

type Options = Pick<ScreenProps<WebcastScreens, 'WebcastDetail'>, 'navigation'> & {
  opened?: OpenedWebcast
  recheck: () => Promise<void>
  /** Loaded by the join bar. */
  meeting?: MeetInfo
}

/** Asks the viewer to sign in or to fill in the form, and waits until the server has received her payment. */
export function useGates({ navigation, opened, recheck, meeting }: Options) {
  const { askForLogin } = useLoginPopup()
  const { showConfirm } = useDialog()
  const { goBack } = useNavigation()
  const needsLogin = opened?.isNeedLogin === 'Y'
  const isRegistered = opened?.gate === 'MEETING' && !!meeting && isPaid(meeting)

  // The server may receive the payment a while after the user has paid, so the webcast is loaded repeatedly.
  // If the user has to sign in, waiting doesn't help, and one request is enough.
  const maxTimes = needsLogin ? 1 : undefined
  usePolling(isRegistered, recheck, { firstWithin: 2, longest: 120, maxTimes })

  const openNext = useStableCallback(({ gate, isNeedLogin, webcast }: OpenedWebcast) => {
    if (!navigation.isFocused()) return
    if (gate === 'LOGIN' || (isRegistered && needsLogin)) askForLogin()
    if (gate !== 'FORM') return
    const params = { liveId: webcast.id, needLogin: isNeedLogin }
    showConfirm({
      key: 'webcast-form',
      type: 'warn',
      title: '提示',
      info: '应主办方要求，请先填写表单信息',
      okText: '去填写',
      onOk: () => navigation.replace('WebcastForm', params),
      onCancel: goBack,
    })
  })

  useEffect(() => {
    if (opened) openNext(opened)
  }, [opened, openNext])
}
