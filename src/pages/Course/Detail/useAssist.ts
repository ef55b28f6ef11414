/*
 * Sends the code from an opened link to the server, half a second after the page gains focus in a
 * browser. The focus effect hands the code and the sign-in state to `assist`, which either loads
 * the user and reports the help, or shows a dialog that leads to the login screen.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { Platform } from 'react-native'
import { useDialog } from '@/components/Modal/dialog'
import { useNavigation } from '@/hooks/useNavigation'
import { useStableCallback } from '@/hooks/useStableCallback'
import { findUser } from '@/services/auth/account'
import { processShare } from '@/services/course/purchase'
import { useDispatch, useSelector } from '@/store'

/** Credits the friend whose link the user has opened. Visitors are asked to sign in first. */
export function useAssist(shadeCode?: string) {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const { showConfirm } = useDialog()
  const token = useSelector(({ auth }) => auth.token)
  const hasAsked = useRef(false)

  const assist = useStableCallback(async (encryptShareParam: string, isSignedIn: boolean) => {
    if (isSignedIn) {
      const { userId } = await dispatch(findUser())
      const userType = userId ? 'LOGIN' : 'TOURIST'
      await dispatch(processShare({ encryptShareParam, userType, userId }))
    } else if (!hasAsked.current) {
      // Set before the dialog opens, so a visitor who comes back without signing in isn't asked
      // again while the page stays mounted.
      hasAsked.current = true
      showConfirm({
        type: 'warn',
        title: '提示',
        info: '您还未登录，登录后可为好友助力',
        okText: '去登录',
        onOk: () => navigate('Auth', { screen: 'Login', params: { back: true } }),
      })
    }
  })

  useFocusEffect(
    useCallback(() => {
      if (Platform.OS !== 'web' || !shadeCode) return
      // Losing focus within the 500 ms cancels the call. A new `token` runs the effect again, so
      // help is sent after signing in.
      const timer = setTimeout(() => assist(shadeCode, !!token).catch(() => {}), 500)
      return () => clearTimeout(timer)
    }, [shadeCode, token, assist]),
  )
}
