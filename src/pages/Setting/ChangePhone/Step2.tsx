/*
 * Takes the new phone number, requests a code for it and moves on to the step where the code is
 * entered. Form gets `check` and `send`, and its `submit` serves both the button and the
 * keyboard's submit key. The account keeps its old number here, as only ChangePhoneStep3 sends the
 * change.
 */
import { useState } from 'react'
import { FormSpy } from 'react-final-form'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { Form } from '@/components/Form/Form'
import { FormField } from '@/components/Form/FormField'
import { PhoneInput } from '@/components/Form/PhoneInput'
import { MessageBar } from '@/components/MessageBar'
import { theme } from '@/components/theme'
import type { ScreenProps, SettingScreens } from '@/routes/routes'
import { getChangePhoneCode } from '@/services/auth/account'
import { useDispatch, useSelector } from '@/store'
import { validators } from '@/utils/validators'
import { pageStyles } from '../pageStyles'

/**
 * Optional, because the field has no value until something is entered.
 */
type Phone = { tel?: string }

/** Asks for the new phone number, and sends a code to it. */
export function ChangePhoneStep2({ navigation }: ScreenProps<SettingScreens, 'ChangePhoneStep2'>) {
  const dispatch = useDispatch()
  const oldPhone = useSelector(({ auth }) => auth.userInfo.cellPhone)
  const [message, setMessage] = useState('')

  function check({ tel }: Phone) {
    // The format comes first, so a malformed number gets this message and is never compared with
    // the old one. The result is keyed by the field's name, `tel`, and undefined means that there
    // is no error.
    if (!validators.mobile(tel)) return { tel: '手机号不正确' }
    return tel === oldPhone ? { tel: '新手机号不能与原来手机号相同' } : undefined
  }

  async function send({ tel: cellPhone = '' }: Phone) {
    // If this rejects, the next step isn't opened. The number travels on as a parameter, because
    // ChangePhoneStep3 needs it to request another code and to make the change.
    await dispatch(getChangePhoneCode(cellPhone))
    navigation.navigate('ChangePhoneStep3', { cellPhone })
  }

  // FormSpy subscribes to the values alone, so that the button can react to typing: it stays
  // disabled while `tel` is empty or a request is running.
  return (
    <Form check={check} onSubmit={send} failureText="验证码发送失败" setMessage={setMessage}>
      {({ submit, isBusy }) => (
        <View style={pageStyles.page}>
          <Text style={pageStyles.title}>请输入新的手机号</Text>
          <FormField
            name="tel"
            component={PhoneInput}
            labelConfig={{ labelPosition: 'none' }}
            autoComplete="tel"
            start={<Text style={styles.prefix}>+86</Text>}
            onSubmitEditing={submit}
          />
          <MessageBar msg={message} />
          <FormSpy<Phone> subscription={{ values: true }}>
            {({ values }) => (
              <Button
                type="primary"
                label="下一步"
                loading={isBusy}
                disabled={isBusy || !values.tel}
                style={pageStyles.button}
                onPress={submit}
              />
            )}
          </FormSpy>
        </View>
      )}
    </Form>
  )
}

/**
 * The +86 is only drawn beside the input and isn't part of `tel`, so the number is checked and
 * sent without it.
 */
const styles = StyleSheet.create({
  prefix: { ...theme.text.large, alignSelf: 'center', paddingLeft: 12, color: theme.black },
})
