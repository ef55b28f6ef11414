import { useEffect } from 'react'
import { Platform } from 'react-native'
import { session } from '@/api/session'
import { useLoginPopup } from '@/components/LoginPopup'
import { toast } from '@/components/Toast/toasts'
import { navigateByRoot, rootNavigation } from '@/routes/rootNavigation'
import { isUserLost } from '@/services/auth'
import { getUserInfo } from '@/services/auth/account'
import { useDispatch, useSelector } from '@/store'
import { eventBus, type LoginPrompt } from '@/utils/eventBus'
import { repeat } from '@/utils/repeat'

/** Reacts to the two problems that any request may report: an expired login and an incomplete profile. */
export function useSessionEvents() {
  const { showLoginPopup, closeLoginPopup } = useLoginPopup()

  useEffect(() => {
    const allowRequests = () => {
      session.isOverdue = false
    }
    const askForLogin = ({ msg, needLogin }: LoginPrompt) =>
      showLoginPopup(
        {
          navigation: rootNavigation,
          needLogin,
          msg,
          onSuccess: closeLoginPopup,
          onClose: closeLoginPopup,
        },
        allowRequests,
      )

    const stops = [
      eventBus.on('@app-login-overdue', askForLogin),
      eventBus.on('@app-no-userinfo', askForProfile),
      // The notice is about the profile of the user who has just signed out.
      eventBus.on('@app-logout', closeNotice),
    ]
    return () => {
      for (const stop of stops) stop()
    }
  }, [showLoginPopup, closeLoginPopup])
}

/**
 * All pages read the user's record. If the network has lost it, it is asked for again and again here, whoever has
 * asked for it before.
 */
export function useLostUser() {
  const dispatch = useDispatch()
  const isLost = useSelector(isUserLost)
  useEffect(() => {
    if (isLost) return repeat(() => dispatch(getUserInfo({ noLoginPopup: true })))
  }, [isLost, dispatch])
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
      closeNotice()
    },
  })
}

function closeNotice() {
  session.isNoUserInfo = false
  toast.hideAll()
}
