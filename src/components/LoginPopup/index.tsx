import type { NavigationProp } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, Text, TextInput } from 'react-native'
import { passwordDigest } from '@/platform/passwordDigest'
import { loginByPassword } from '@/services/auth'
import { useDispatch } from '@/store'
import { Button } from '../Button'
import { Card } from '../Card'
import { Popup } from '../Modal/popup'
import { showFailure } from '../Toast/toasts'
import { theme } from '../theme'

export type LoginPopupProps = {
  navigation: Pick<
    NavigationProp<ReactNavigation.RootParamList>,
    'canGoBack' | 'goBack' | 'navigate'
  >
  /** The screen below is of no use to a signed-out user: closing the popup leaves it. */
  needLogin?: boolean
  /** Runs before a sign-in is sent; a true answer stops it. */
  beforeSubmit?: (values: object) => unknown
  onSuccess?: (values: object) => void
  onClose?: () => void
}

function LoginPopup({ navigation, needLogin, beforeSubmit, onSuccess, onClose }: LoginPopupProps) {
  const dispatch = useDispatch()
  const [phone, setPhone] = useState('')
  const [password, setPassword] = useState('')
  const [isBusy, setBusy] = useState(false)

  async function submit() {
    const values = { phone }
    if (beforeSubmit?.(values)) return
    setBusy(true)
    try {
      const digest = await passwordDigest(password)
      await dispatch(loginByPassword(phone, { password: digest, loginWay: 1 }))
      onSuccess?.(values)
    } catch (failure) {
      showFailure(failure, '登录失败')
    }
    setBusy(false)
  }

  function close() {
    onClose?.()
    if (!needLogin) return
    if (navigation.canGoBack()) navigation.goBack()
    else navigation.navigate('Home')
  }

  return (
    <Card style={styles.card}>
      <Text style={styles.title}>请登录</Text>
      <TextInput
        style={styles.input}
        placeholder="请输入手机号"
        aria-label="手机号"
        inputMode="tel"
        autoComplete="username"
        value={phone}
        onChangeText={setPhone}
      />
      <TextInput
        style={styles.input}
        placeholder="请输入密码"
        aria-label="密码"
        secureTextEntry
        autoComplete="current-password"
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={submit}
      />
      <Button type="primary" label="登录" loading={isBusy} disabled={isBusy} onPress={submit} />
      <Button label="取消" onPress={close} />
    </Card>
  )
}

const popup = {
  /** Asks for a sign-in over the current screen. */
  showLoginPopup: (props: LoginPopupProps, whenRemoved?: () => void) =>
    Popup.show(<LoginPopup {...props} />, whenRemoved),
  closeLoginPopup: Popup.hide,
}

export const useLoginPopup = () => popup

const styles = StyleSheet.create({
  card: { width: 320, gap: 14 },
  title: { color: theme.black, fontSize: 18, fontWeight: 'bold', textAlign: 'center' },
  input: {
    minHeight: 44,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: theme.backgroundColor,
    fontSize: 16,
  },
})
