/*
 * Resets a password with a phone number, a code and the new password. The form runs
 * `checkCredentials` and calls `reset`, which changes the password on the account, updates the
 * remembered account to match and reports success. Confirming that dialog leads to the login
 * screen.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/Button'
import { Form } from '@/components/Form/Form'
import {
  type Credentials,
  checkCredentials,
  NewPasswordFields,
} from '@/components/Form/NewPasswordFields'
import { FormPage } from '@/components/Form/schema/FormPage'
import { useDraftForm } from '@/components/Form/useDraftForm'
import { updateAccount } from '@/components/LoginForm/rememberedAccounts'
import { MessageBar } from '@/components/MessageBar'
import { useDialog } from '@/components/Modal/dialog'
import { passwordDigest } from '@/platform/passwordDigest'
import type { AuthScreens, ScreenProps } from '@/routes/routes'
import { changePassword } from '@/services/auth/account'
import { getCode } from '@/services/auth/signIn'
import { useDispatch, useSelector } from '@/store'

/** Opened from the settings. The login form has its own form for a forgotten password. */
export function Forget({ navigation }: ScreenProps<AuthScreens, 'Forget'>) {
  const dispatch = useDispatch()
  const { showAlert } = useDialog()
  const phone = useSelector(({ auth }) => auth.userInfo.cellPhone)
  // Her phone number may arrive late. What she has typed by then stays.
  const form = useDraftForm({ tel: phone })
  const [message, setMessage] = useState('')

  // The fields may be missing in `Credentials`, so the defaults turn an absent one into an empty
  // string.
  async function reset({ tel = '', smscode = '', password = '' }: Credentials) {
    // This has to come first: if it fails, the lines below are skipped, so the remembered password
    // stays as it was and no success is shown.
    await dispatch(changePassword(tel, smscode, password))
    // The remembered account holds a digest instead of the typed password. By now the password has
    // been changed, so a failed update is swallowed; otherwise it would be reported as a failed
    // reset.
    await updateAccount(tel, { password: await passwordDigest(password) }).catch(() => {})
    showAlert({
      type: 'ok',
      title: '成功',
      info: '密码重置成功',
      onOk: () => navigation.navigate('Login'),
    })
  }

  return (
    <Form
      form={form}
      check={checkCredentials}
      onSubmit={reset}
      failureText="密码重置失败"
      setMessage={setMessage}
    >
      {({ submit, isBusy }) => (
        <FormPage contentContainerStyle={styles.page}>
          <NewPasswordFields getCode={getCode} phoneLabel="注册手机号" />
          <View style={styles.foot}>
            <MessageBar msg={message} />
            <Button
              type="primary"
              label="确定"
              loading={isBusy}
              disabled={isBusy}
              onPress={submit}
            />
          </View>
        </FormPage>
      )}
    </Form>
  )
}

const styles = StyleSheet.create({
  page: { paddingTop: 10, paddingHorizontal: 30 },
  foot: { gap: 20, marginTop: 30 },
})
