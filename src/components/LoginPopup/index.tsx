import type { NavigationProp } from '@react-navigation/native'
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { usePageWidth } from '@/hooks/usePageWidth'
import { rootNavigation, startOver } from '@/routes/rootNavigation'
import { Card } from '../Card'
import { CloseButton } from '../CloseButton'
import { Image } from '../Image'
import { lazyComponent } from '../lazyScreen'
import { Popup } from '../Modal/popup'
import { theme } from '../theme'

export type LoginPopupProps = {
  navigation: Pick<NavigationProp<ReactNavigation.RootParamList>, 'canGoBack' | 'goBack'>
  /** The screen below needs a login: closing the popup also leaves that screen. */
  needLogin?: boolean
  /** Runs before a sign-in is sent. A truthy result stops the sign-in. */
  beforeSubmit?: (values: object) => unknown
  /** Has to close the popup, which stays open after a sign-in. */
  onSuccess?: (values?: object) => void
  onClose?: () => void
  /** Tells the user why a login is needed. */
  msg?: string
}

/** Loaded when the first popup opens: most users don't need it on the first screen. */
const LoginForm = lazyComponent(() => import('../LoginForm'))

function LoginPopup({ beforeSubmit, onSuccess, onClose, msg }: LoginPopupProps) {
  const width = usePageWidth()
  const { height } = useWindowDimensions()
  return (
    <Card style={[styles.card, { width: Math.min(340, width * 0.9) }]}>
      <ScrollView
        style={{ maxHeight: height * 0.8 }}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
      >
        <LoginForm
          beforeSubmit={beforeSubmit}
          onSuccess={onSuccess}
          headerRender={({ title }) => (
            <View style={styles.header}>
              <Image source={require('@/assets/icon.png')} style={styles.logo} />
              <View>
                <Text style={styles.title}>Pelura·{title}</Text>
                {!!msg && <Text style={styles.reason}>{msg}</Text>}
              </View>
            </View>
          )}
        />
      </ScrollView>
      <CloseButton style={styles.close} onPress={onClose} />
    </Card>
  )
}

export const loginPopup = {
  showLoginPopup(props: LoginPopupProps, whenRemoved?: () => void) {
    const { navigation, needLogin, onClose } = props

    function close() {
      onClose?.()
      if (!needLogin) return
      if (navigation.canGoBack()) navigation.goBack()
      else startOver('Home')
    }
    Popup.show(<LoginPopup {...props} onClose={close} />, whenRemoved, close)
  },
  closeLoginPopup: Popup.hide,

  /** Opens the popup. If the user closes it, she stays on the same screen. */
  askForLogin: () =>
    loginPopup.showLoginPopup({
      navigation: rootNavigation,
      onSuccess: Popup.hide,
      onClose: Popup.hide,
    }),
}

export const useLoginPopup = () => loginPopup

const styles = StyleSheet.create({
  // While the keyboard is open, the card shrinks and the form scrolls.
  card: { flexShrink: 1, paddingVertical: 0, paddingHorizontal: 0 },
  content: { minHeight: 200, padding: 20 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 4 },
  logo: { width: 44, height: 44, borderRadius: 10 },
  title: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
  reason: { ...theme.text.small, color: theme.slate },
  close: { position: 'absolute', top: 20, right: 20 },
})
