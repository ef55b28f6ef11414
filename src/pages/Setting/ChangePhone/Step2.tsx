import { useState } from 'react'
import { Form } from 'react-final-form'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { FormField } from '@/components/Form/FormField'
import { PhoneInput } from '@/components/Form/PhoneInput'
import { MessageBar } from '@/components/MessageBar'
import { theme } from '@/components/theme'
import { useSubmit } from '@/hooks/useSubmit'
import type { ScreenProps, SettingScreens } from '@/navigation/routes'
import { getChangePhoneCode } from '@/services/auth'
import { useDispatch, useSelector } from '@/store'
import { validators } from '@/utils/validators'
import { pageStyles } from '../pageStyles'

/** The number that she wants; a code goes there. */
export function ChangePhoneStep2({ navigation }: ScreenProps<SettingScreens, 'ChangePhoneStep2'>) {
  const dispatch = useDispatch()
  const oldPhone = useSelector(({ auth }) => auth.userInfo.cellPhone)
  const [message, tell] = useState('')

  const { submit, isBusy } = useSubmit(
    async (cellPhone: string) => {
      if (!validators.mobile(cellPhone)) throw { msg: '手机号不正确' }
      if (cellPhone === oldPhone) throw { msg: '新手机号不能与原来手机号相同' }
      await dispatch(getChangePhoneCode(cellPhone))
      navigation.navigate('ChangePhoneStep3', { cellPhone })
    },
    '验证码发送失败',
    tell,
  )

  return (
    <Form<{ tel?: string }>
      onSubmit={({ tel = '' }) => void submit(tel)}
      subscription={{ values: true }}
    >
      {({ values, handleSubmit }) => (
        <View style={pageStyles.page}>
          <Text style={pageStyles.title}>请输入新的手机号</Text>
          <FormField
            name="tel"
            component={PhoneInput}
            labelConfig={{ labelPosition: 'none' }}
            autoComplete="tel"
            start={<Text style={styles.prefix}>+86</Text>}
            onSubmitEditing={() => void handleSubmit()}
          />
          <MessageBar msg={message} />
          <Button
            type="primary"
            label="下一步"
            loading={isBusy}
            disabled={isBusy || !values.tel}
            style={pageStyles.button}
            onPress={() => void handleSubmit()}
          />
        </View>
      )}
    </Form>
  )
}

const styles = StyleSheet.create({
  prefix: { alignSelf: 'center', paddingLeft: 12, color: theme.black, fontSize: 16 },
})
