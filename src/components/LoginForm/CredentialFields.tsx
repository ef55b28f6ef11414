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
  /** A code and the password together. */
  needsBoth: boolean
  /** The return key of the last field. */
  onSubmit: () => void
}

/** What each way of signing in asks for. */
export const CredentialFields = ({
  mode,
  accounts,
  needsBoth,
  onSubmit,
}: CredentialFieldsProps) => (
  <FieldForm>
    {mode === 'FINGER' ? (
      <FormField name="tel" component={SinglePicker} label="手机号" dict={accounts} />
    ) : (
      <FormField name="tel" component={PhoneInput} />
    )}
    {(mode === 'PWD' || needsBoth) && (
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

/** Left empty, it stands for the password that the device remembers for this phone. */
function PasswordField({ accounts, onSubmit }: PasswordFieldProps) {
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
