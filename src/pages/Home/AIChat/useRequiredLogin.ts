/*
 * Opens the login popup when the screen gets focus and the store holds no token.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { useLoginPopup } from '@/components/LoginPopup'
import { useNavigation } from '@/hooks/useNavigation'
import { useStableCallback } from '@/hooks/useStableCallback'
import { useSelector } from '@/store'
import { useUser } from '../useUser'

/** Asks visitors to sign in each time the screen is shown. Closing the login popup leaves the screen. */
export function useRequiredLogin() {
  const navigation = useNavigation()
  const isSignedIn = useSelector(({ auth }) => !!auth.token)
  const { showLoginPopup, closeLoginPopup } = useLoginPopup()
  useUser({ noLoginPopup: !isSignedIn })

  // `ask` is a dependency of the focus effect: with a new identity on each render, the effect
  // would close and reopen the popup each time.
  const ask = useStableCallback(() =>
    showLoginPopup({
      navigation,
      needLogin: true,
      onSuccess: closeLoginPopup,
      onClose: closeLoginPopup,
    }),
  )
  useFocusEffect(
    useCallback(() => {
      if (isSignedIn) return
      ask()
      // Runs on blur, and also once a token arrives while the screen is shown.
      return closeLoginPopup
    }, [isSignedIn, ask, closeLoginPopup]),
  )
}
