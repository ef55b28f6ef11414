/*
 * Collects a name, a mobile number and a handwritten signature, and signs the attendee in to a
 * meeting. The form holds the values: `check` turns them into mistakes by field, and `send` passes
 * them on together with the meeting from the route. The server's message is then shown in an
 * alert, whether it accepted the attendee or not.
 */
import { StyleSheet, Text } from 'react-native'
import { Form, type Mistakes } from '@/components/Form/Form'
import { FormField } from '@/components/Form/FormField'
import { Input } from '@/components/Form/Input'
import { PhoneInput } from '@/components/Form/PhoneInput'
import { useDialog } from '@/components/Modal/dialog'
import { ScrollPage } from '@/components/ScrollPage'
import { SignInput } from '@/components/Signature/SignInput'
import { SubmitBar } from '@/components/SubmitBar'
import { theme } from '@/components/theme'
import type { MeetScreens, ScreenProps } from '@/routes/routes'
import { meetSignIn } from '@/services/meet/registration'
import { useDispatch } from '@/store'
import { validators } from '@/utils/validators'

/**
 * The fields are optional because the form starts without initial values.
 */
type Attendee = { userName?: string; cellPhone?: string; signInImg?: string }

/** Attendees enter their names here when they arrive at a meeting. They need no account. */
export function MeetSign({ route }: ScreenProps<MeetScreens, 'MeetSign'>) {
  const { meetId, meetName = '', isNeedSignByHand } = route.params
  const dispatch = useDispatch()
  const { showAlert } = useDialog()
  // One flag drives both the mark on the field and the rule in `check`, so the two can't disagree.
  // Any value but 'Y', even an absent one, makes the signature optional.
  const mustSign = isNeedSignByHand === 'Y'

  // The keys are the names of the fields below, and `undefined` means that a field has no mistake.
  const check = ({ userName, cellPhone, signInImg }: Attendee): Mistakes => ({
    userName: userName ? undefined : '请输入姓名',
    cellPhone: validators.mobile(cellPhone) ? undefined : '请输入正确的手机号',
    signInImg: mustSign && !signInImg ? '请进行手写签名' : undefined,
  })

  async function send({ userName = '', cellPhone = '', signInImg }: Attendee) {
    const attendee = { meetId, meetName, userName, cellPhone, signInImg }
    // The reply may be absent: `{}` then leaves `ok` and `msg` undefined, and the alert is a
    // warning without info. A reply that isn't `ok` doesn't throw, and is shown as a warning with
    // the server's words.
    const { ok, msg } = (await dispatch(meetSignIn(attendee))) ?? {}
    showAlert({ type: ok ? 'ok' : 'warn', title: '提示', info: msg, okText: '确定' })
  }

  return (
    <Form<Attendee> check={check} onSubmit={send} failureText="签到失败">
      {({ submit, isBusy }) => (
        <>
          <ScrollPage style={styles.page} contentContainerStyle={styles.content}>
            <Text role="heading" style={styles.name}>
              {meetName}
            </Text>
            <FormField
              name="userName"
              component={Input}
              label="姓名"
              placeholder="请输入姓名"
              required
            />
            <FormField name="cellPhone" component={PhoneInput} autoComplete="tel" required />
            <FormField
              name="signInImg"
              component={SignInput}
              label="手写签名"
              required={mustSign}
            />
          </ScrollPage>
          <SubmitBar label="立即签到" submit={submit} isBusy={isBusy} />
        </>
      )}
    </Form>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: theme.white },
  content: { padding: 20 },
  name: { ...theme.text.title, color: theme.black, fontWeight: 'bold' },
})
