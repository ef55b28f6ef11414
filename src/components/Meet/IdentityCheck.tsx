/*
 * Shows a sheet that asks for a name and a phone number, and for an SMS code unless the number is
 * that of the signed-in user. Submitting signs the user in first if the number differs, then sends
 * her identity for the meeting, and reports success last. The code field, `check` and `send` each
 * compare the entered number with `ownPhone`, so these conditions have to change together.
 */
import { FormSpy } from 'react-final-form'
import { StyleSheet, Text } from 'react-native'
import { getCommonLoginCode, giveUpSignIn, initUser, loginOrRegister } from '@/services/auth/signIn'
import { useDispatch, useSelector } from '@/store'
import { validators } from '@/utils/validators'
import { Button } from '../Button'
import { CodeInput } from '../Form/captcha/CodeInput'
import { Form, type Mistakes } from '../Form/Form'
import { FormField } from '../Form/FormField'
import { Input } from '../Form/Input'
import { PhoneInput } from '../Form/PhoneInput'
import { useDraftForm } from '../Form/useDraftForm'
import { askAgreement } from '../LoginForm/agreement'
import { usePageRestart } from '../LoginForm/usePageRestart'
import { Sheet, SheetBar, SheetFields } from '../Modal/Sheet'
import { toast } from '../Toast/toasts'
import { theme } from '../theme'

type IdentityCheckProps = {
  /** The meeting's id. */
  id: string
  tip: string
  onLogined: () => void
  onClose: () => void
}

type Identity = { userName?: string; cellPhone?: string; smscode?: string }

/** Checks that the organiser has invited the user. An SMS code proves that the phone number is hers. */
export function IdentityCheck({ id, tip, onLogined, onClose }: IdentityCheckProps) {
  const dispatch = useDispatch()
  const restartPages = usePageRestart()
  // Without a token, the stored user record is ignored. `ownPhone` is then undefined, so a code is
  // required for whichever number she enters.
  const { userName, cellPhone: ownPhone } = useSelector(({ auth }) =>
    auth.token ? auth.userInfo : NOBODY,
  )

  // The user's record may arrive after she has begun to type.
  const form = useDraftForm({ userName, cellPhone: ownPhone })

  // A field without a mistake gets `undefined`. If both numbers are missing, they count as equal
  // and the code isn't reported, but the missing number is, so the form still has a mistake.
  const check = ({ userName, cellPhone, smscode }: Identity): Mistakes => ({
    userName: userName ? undefined : '姓名不可为空',
    cellPhone: !cellPhone
      ? '手机号不可为空'
      : validators.mobile(cellPhone)
        ? undefined
        : '请输入正确的手机号',
    smscode: cellPhone === ownPhone || smscode ? undefined : '验证码不可为空',
  })

  async function send({ userName = '', cellPhone = '', smscode }: Identity) {
    if (cellPhone !== ownPhone) {
      // A refusal ends the submission before the sign-in and before `initUser`. Neither
      // `onLogined` nor `onClose` runs.
      if (!(await askAgreement())) return
      await dispatch(loginOrRegister(cellPhone, { smscode, loginWay: 2 }))
    }
    // If she isn't invited, she is signed in all the same.
    await dispatch(initUser(id, cellPhone, userName)).finally(restartPages)
    // Reached only if `initUser` has succeeded: a rejection in an earlier step skips the message
    // and `onLogined`.
    toast.show('校验成功')
    onLogined()
  }

  // The sheet and its bar both close through here, so the sign-in is given up before the caller
  // hears of it. A successful check doesn't come this way: it ends with `onLogined`.
  function close() {
    giveUpSignIn()
    onClose()
  }

  return (
    <Sheet label="身份校验" isForm onClose={close}>
      <SheetBar title="身份校验" onClose={close} />
      <Form form={form} check={check} onSubmit={send} failureText="身份校验失败">
        {({ submit, isBusy }) => (
          <SheetFields>
            <Text style={styles.tip}>*{tip}</Text>
            <FormField
              name="userName"
              component={Input}
              label="姓名"
              placeholder="请输入姓名"
              required
            />
            <FormField name="cellPhone" component={PhoneInput} autoComplete="tel" required />
            <FormSpy<Identity> subscription={{ values: true }}>
              {({ values }) =>
                (!ownPhone || values.cellPhone !== ownPhone) && (
                  <FormField
                    name="smscode"
                    component={CodeInput}
                    phoneField="cellPhone"
                    getCode={getCommonLoginCode}
                    required
                  />
                )
              }
            </FormSpy>
            <Button
              type="primary"
              label="确定"
              loading={isBusy}
              disabled={isBusy}
              style={styles.button}
              onPress={submit}
            />
          </SheetFields>
        )}
      </Form>
    </Sheet>
  )
}

/**
 * Kept outside the component so that the selector returns the same object while nobody is signed
 * in. A new `{}` on each call would look like a change to a selector that compares by reference.
 */
const NOBODY: { userName?: string; cellPhone?: string } = {}

const styles = StyleSheet.create({
  tip: { ...theme.text.small, color: theme.slate },
  button: { marginTop: 20 },
})
