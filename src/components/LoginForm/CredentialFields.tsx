/*
 * Shows the fields of a sign-in: the phone number, then a password, a code or both, depending on
 * the mode. The fields are tied to the surrounding form by their names, so their values don't pass
 * through props. The password field follows the phone number, to tell the user when she may leave
 * it empty.
 */
import { useField } from 'react-final-form'
import { getCommonLoginCode } from '@/services/auth/signIn'
import { CodeInput } from '../Form/captcha/CodeInput'
import { FieldForm } from '../Form/FieldForm'
import { FormField } from '../Form/FormField'
import { Input } from '../Form/Input'
import { PhoneInput } from '../Form/PhoneInput'
import { SinglePicker } from '../Form/SinglePicker'
import type { RememberedAccount } from './rememberedAccounts'
import type { LoginMode } from './useLoginModes'

type CredentialFieldsProps = {
  mode: LoginMode
  accounts: RememberedAccount[]
  /**
   * In `CODE` mode, this adds the password above the code. The password's return key then doesn't
   * submit, as the code still follows.
   */
  needsCodeAndPassword: boolean
  /** Called by the return key of the last field. */
  onSubmit: () => void
}

export const CredentialFields = ({
  mode,
  accounts,
  needsCodeAndPassword,
  onSubmit,
}: CredentialFieldsProps) => (
  <FieldForm>
    {mode === 'FINGER' ? (
      <FormField name="tel" component={SinglePicker} label="手机号" dict={accounts} />
    ) : (
      <FormField name="tel" component={PhoneInput} />
    )}
    {(mode === 'PWD' || needsCodeAndPassword) && (
      <PasswordField accounts={accounts} onSubmit={mode === 'CODE' ? undefined : onSubmit} />
    )}
    {mode === 'CODE' && (
      <FormField
        name="smscode"
        component={CodeInput}
        phoneField="tel"
        getCode={getCommonLoginCode}
        onSubmitEditing={onSubmit}
      />
    )}
  </FieldForm>
)

type PasswordFieldProps = { accounts: RememberedAccount[]; onSubmit?: () => void }

/** If the field stays empty, the password that the device remembers for this phone number is used. */
function PasswordField({ accounts, onSubmit }: PasswordFieldProps) {
  // Subscribes to the value alone: the placeholder follows the phone number, and other changes of
  // that field cause no render here.
  const phone = useField('tel', { subscription: { value: true } }).input.value
  const isKnown = accounts.some(({ value }) => value === phone)
  return (
    <FormField
      name="password"
      component={Input}
      label="密码"
      placeholder={isKnown ? '已记住，可直接登录' : '请输入密码'}
      isPassword
      autoComplete="current-password"
      {...(onSubmit && { onSubmitEditing: onSubmit })}
    />
  )
}
