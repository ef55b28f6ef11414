import { useEffect } from 'react'
import { Platform } from 'react-native'
import { session } from '@/api/session'
import { useLoginPopup } from '@/components/LoginPopup'
import { toast } from '@/components/Toast/toasts'
import { navigateByRoot, rootNavigation } from '@/routes/rootNavigation'
import { eventBus, type LoginPrompt } from '@/utils/eventBus'

/** Answers the two conditions that any request may meet: a lapsed login, an incomplete profile. */
export function useSessionEvents() {
  const { showLoginPopup, closeLoginPopup } = useLoginPopup()

  useEffect(() => {
    const endLapse = () => {
      session.isOverdue = false
    }
    const askForLogin = ({ msg, needLogin }: LoginPrompt) =>
      showLoginPopup(
        {
          navigation: rootNavigation,
          needLogin,
          msg,
          onSuccess() {
            // The lapse must be over when screens hear of the login and load again.
            closeLoginPopup()
            eventBus.emit('@app-login-success')
          },
          onClose: closeLoginPopup,
        },
        endLapse,
      )

    const stops = [
      eventBus.on('@app-login-overdue', askForLogin),
      eventBus.on('@app-no-userinfo', askForProfile),
      // The next user has a profile of her own.
      eventBus.on('@app-logout', endNotice),
    ]
    return () => {
      for (const stop of stops) stop()
    }
  }, [showLoginPopup, closeLoginPopup])
}

const FIVE_MINUTES = 300_000

function askForProfile() {
  if (Platform.OS === 'web') return
  toast.show('您的个人信息还未完善，部分功能受限，请完善信息', {
    type: 'notification',
    placement: 'top',
    duration: FIVE_MINUTES,
    okText: '去完善',
    onOk() {
      navigateByRoot('Auth', { screen: 'Personal', params: { isEmpty: true, back: true } })
      endNotice()
    },
  })
}

function endNotice() {
  session.isNoUserInfo = false
  toast.hideAll()
}
