/*
 * Edits a user's profile and, for an account of type `N2`, binds a phone number with a password in
 * the same form. The record is turned into form values, which are checked, saved through `useSave`
 * and confirmed in a dialog that leads back or to the home page. `isBound` ties the parts
 * together: it decides whether the credentials are shown and checked, and `useSave` gets it along
 * with a callback to set it.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Button } from '@/components/Button'
import { DatePicker } from '@/components/Form/DatePicker'
import { Form } from '@/components/Form/Form'
import { FormField } from '@/components/Form/FormField'
import { Input } from '@/components/Form/Input'
import { checkCredentials, NewPasswordFields } from '@/components/Form/NewPasswordFields'
import { educationOptions } from '@/components/Form/optionTables'
import { SexSlot } from '@/components/Form/SexSlot'
import { SinglePicker } from '@/components/Form/SinglePicker'
import { FormPage } from '@/components/Form/schema/FormPage'
import { findProfileMistakes } from '@/components/Form/schema/profile'
import { useDraftForm } from '@/components/Form/useDraftForm'
import { MessageBar } from '@/components/MessageBar'
import { useDialog } from '@/components/Modal/dialog'
import { SubmitBar } from '@/components/SubmitBar'
import { useNavigation } from '@/hooks/useNavigation'
import { startOver } from '@/routes/rootNavigation'
import type { AuthScreens } from '@/routes/routes'
import type { UserInfo } from '@/services/auth'
import { getCode } from '@/services/auth/signIn'
import type { Answers } from '@/services/formRecord'
import { AvatarField } from './AvatarField'
import { useSave } from './useSave'
import { WorkFields } from './WorkFields'

type PersonalFormProps = NonNullable<AuthScreens['Personal']> & { record: UserInfo }

export function PersonalForm({ record, back, type, hideEx }: PersonalFormProps) {
  const { goBack, isFocused } = useNavigation()
  const { showAlert } = useDialog()
  // Starts as false only for type `N2` and is never reset to false here. Once the binding has
  // succeeded, the credential fields disappear, and a retry after a failed profile save doesn't
  // bind again.
  const [isBound, setBound] = useState(type !== 'N2')
  const stored = toValues(record)
  // A profile with a name counts as a change to an existing record. This has to look at `stored`,
  // not `record`, because `toValues` has blanked a name that the server filled in; such a user is
  // entering her profile for the first time.
  const form = useDraftForm(stored, 'profile', { changesRecord: !!stored.userName })
  const save = useSave({ isBound, onBound: () => setBound(true) })
  const [message, setMessage] = useState('')

  // Spreading `false` adds nothing, so a bound account gets only the mistakes in the profile.
  // Otherwise those in the credentials are added, and they win if both checks report the same
  // field.
  const check = (values: Answers) => ({
    ...findProfileMistakes(values),
    ...(!isBound && checkCredentials(values)),
  })

  // The dialog appears only after `save` has succeeded; an error leaves this function and goes to
  // the form, which has the text for a failure.
  async function send(values: Answers) {
    await save(values)
    showAlert({
      key: 'profile',
      type: 'ok',
      title: '提示',
      info: '信息完善成功',
      // Without `back`, the app starts over only if this screen still has the focus, since she may
      // have moved on before confirming.
      onOk() {
        if (back) goBack()
        else if (isFocused()) startOver('Home')
      },
    })
  }

  // There may be no form yet. The hooks all stand above this return, so they run in the same order
  // on each render.
  if (!form) return null
  return (
    <Form form={form} check={check} onSubmit={send} failureText="保存失败" setMessage={setMessage}>
      {({ submit, isBusy }) => (
        <>
          <FormPage paddingBottom={40}>
            <FormField name="headimgurl" component={AvatarField} />
            <FormField
              name="userName"
              component={Input}
              label="姓名"
              required
              placeholder="请输入真实姓名"
              autoComplete="name"
            />
            <FormField name="gender" component={SexSlot} dict={['1', '2']} required />
            <FormField
              name="email"
              component={Input}
              label="邮箱（接收发票，证书等）"
              required
              placeholder="请输入邮箱地址"
              inputMode="email"
              autoComplete="email"
              autoCapitalize="none"
            />
            <FormField
              name="age"
              component={DatePicker}
              label="出生日期"
              placeholder="请选择出生年月日"
              maxDate={new Date()}
            />
            <FormField
              name="education"
              component={SinglePicker}
              label="学历"
              placeholder="请选择学历"
              dict={educationOptions}
            />
            {type !== 'R' && <WorkFields record={record} />}
            {!isBound && <NewPasswordFields getCode={getCode} />}
          </FormPage>
          <SubmitBar label="保存" submit={submit} isBusy={isBusy} style={styles.bar}>
            <MessageBar msg={message} />
            {!hideEx && (
              <Button label="切换账户" style={styles.button} onPress={() => startOver('Auth')} />
            )}
          </SubmitBar>
        </>
      )}
    </Form>
  )
}

/**
 * For a record without a phone number the template gives "用户undefined", which matches the name the
 * server makes up in that case. `||` also replaces empty values: an empty `hospitalName` falls
 * back to `workUnit`, and a gender of 0 or none becomes "2". Gender is turned into text, so 1
 * becomes "1", because the field's choices are the strings "1" and "2".
 */
const toValues = (record: UserInfo) => ({
  ...record,
  // The server fills in this name for users who haven't entered one.
  userName: record.userName === `用户${record.cellPhone}` ? '' : record.userName,
  workUnit: record.hospitalName || record.workUnit,
  gender: String(record.gender || 2),
})

const styles = StyleSheet.create({
  bar: { flexWrap: 'wrap' },
  button: { flex: 1 },
})
