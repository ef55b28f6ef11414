/*
 * Shows the login form below a header with the logo and a button to look around without logging
 * in. After a login the page goes back to where it was opened from or starts over at the home
 * page. Looking around leads to the home page too, but first settles a login that still exists: an
 * expired one is ended, and any other is signed out only if the user agrees.
 */
import { StyleSheet, Text, View } from 'react-native'
import { isExpiredLogin } from '@/api/failure'
import { agreeToSignOut } from '@/components/agreeToSignOut'
import { FormPage } from '@/components/Form/schema/FormPage'
import { GradientBackground } from '@/components/GradientBackground'
import { Header } from '@/components/Header'
import { Image } from '@/components/Image'
import LoginForm from '@/components/LoginForm'
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useSubmit } from '@/hooks/useSubmit'
import { startOver } from '@/routes/rootNavigation'
import type { AuthScreens, ScreenProps } from '@/routes/routes'
import { endLogin, logout } from '@/services/auth'
import { confirmUser } from '@/services/auth/account'
import { useDispatch, useSelector } from '@/store'
import { withTimeout } from '@/utils/withTimeout'

export function Login({ route }: ScreenProps<AuthScreens, 'Login'>) {
  const dispatch = useDispatch()
  const { goBack, isFocused } = useNavigation()
  const isSignedIn = useSelector(({ auth }) => !!auth.token)

  // With `back`, the screen below this one is shown again. Otherwise the app starts over, but only
  // while this screen has the focus, so that a late success doesn't pull the user away from
  // another screen.
  function leave() {
    if (route.params?.back) goBack()
    else if (isFocused()) startOver('Home')
  }

  const { submit: lookAround, isBusy } = useSubmit(async () => {
    // A visitor isn't signed out: that would delete her drafts.
    if (isSignedIn) {
      const user = dispatch(confirmUser({ noLoginPopup: true }))
      // A successful request gives `false`, and a failed one gives the verdict of
      // `isExpiredLogin`. Other failures therefore don't count as an expired login, and the user
      // is still asked below.
      const hasExpired = await withTimeout(
        user.then(() => false, isExpiredLogin),
        false,
      )
      // She may have left while the request was running. Without this check she would get the
      // question, or be sent to the home page, on another screen.
      if (!isFocused()) return
      // An expired login is ended without a question. If she refuses to sign out, the function
      // returns before `startOver`, so she stays here with her login intact.
      if (hasExpired) await dispatch(endLogin())
      else if (await agreeToSignOut()) await dispatch(logout())
      else return
    }
    // Visitors without a login get here at once. If ending the login or signing out throws, this
    // line isn't reached.
    startOver('Home')
  }, '退出登录失败')

  return (
    <FormPage contentContainerStyle={styles.page}>
      <GradientBackground style={styles.top}>
        <Header
          bgColor="transparent"
          statusBarColor="transparent"
          rightRender={() => (
            <TextButton
              text={isBusy ? '请稍候' : '随便看看'}
              style={styles.skip}
              onPress={lookAround}
            />
          )}
        />
        <View style={styles.brand}>
          <Image source={require('@/assets/icon.png')} style={styles.logo} />
          <View>
            <Text style={styles.name}>Pelura</Text>
            <Text style={styles.claim}>护士的一站式服务平台</Text>
          </View>
        </View>
      </GradientBackground>
      <View style={styles.form}>
        <LoginForm onSuccess={leave} />
      </View>
    </FormPage>
  )
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 0 },
  top: { width: '100%' },
  skip: { ...theme.text.normal, color: theme.white },
  brand: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    paddingTop: 60,
    paddingBottom: 40,
  },
  logo: { width: 64, height: 64, borderRadius: 16 },
  name: { ...theme.text.huge, color: theme.white, fontWeight: 'bold' },
  claim: { ...theme.text.normal, color: theme.white },
  form: { width: '100%', maxWidth: 480, marginHorizontal: 'auto', padding: 30, paddingTop: 10 },
})
