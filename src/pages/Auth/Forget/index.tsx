import { useState } from 'react'
import { Form } from 'react-final-form'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/Button'
import {
  type Credentials,
  findPasswordMistake,
  NewPasswordFields,
} from '@/components/Form/NewPasswordFields'
import { FormPage } from '@/components/Form/schema/FormPage'
import { updateAccount } from '@/components/LoginForm/rememberedAccounts'
import { MessageBar } from '@/components/MessageBar'
import { dialogs } from '@/components/Modal/dialog'
import { useSubmit } from '@/hooks/useSubmit'
import type { AuthScreens, ScreenProps } from '@/navigation/routes'
import { passwordDigest } from '@/platform/passwordDigest'
import { changePassword, getCode } from '@/services/auth'
import { useDispatch, useSelector } from '@/store'

/** A new password, for whoever has forgotten hers or wants another one. */
export function Forget({ navigation }: ScreenProps<AuthScreens, 'Forget'>) {
  const dispatch = useDispatch()
  const phone = useSelector(({ auth }) => auth.userInfo.cellPhone)
  const [initialValues] = useState({ tel: phone })
  const [message, tell] = useState('')

  const { submit, isBusy } = useSubmit(
    async (values: Credentials) => {
      const mistake = findPasswordMistake(values)
      if (mistake) throw { msg: mistake }
      const { tel = '', smscode = '', password = '' } = values
      await dispatch(changePassword(tel, smscode, password))
      await updateAccount(tel, { password: await passwordDigest(password) }).catch(() => {})
      dialogs.showAlert({
        type: 'ok',
        title: '成功',
        info: '密码重置成功',
        onOk: () => navigation.navigate('Login'),
      })
    },
    '密码重置失败',
    tell,
  )

  return (
    <Form
      initialValues={initialValues}
      onSubmit={(values) => void submit(values)}
      subscription={{}}
    >
      {({ handleSubmit }) => (
        <FormPage contentContainerStyle={styles.page}>
          <NewPasswordFields getCode={getCode} phoneLabel="注册手机号" />
          <View style={styles.foot}>
            <MessageBar msg={message} />
            <Button
              type="primary"
              label="确定"
              loading={isBusy}
              disabled={isBusy}
              onPress={() => void handleSubmit()}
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
