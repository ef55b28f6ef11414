import { validators } from '@/utils/validators'
import { CodeInput, type CodeInputProps } from './captcha/CodeInput'
import { FieldForm } from './FieldForm'
import type { Mistakes } from './Form'
import { FormField } from './FormField'
import { Input } from './Input'
import { PhoneInput } from './PhoneInput'

export type Credentials = { tel?: string; password?: string; smscode?: string }

type NewPasswordFieldsProps = Pick<CodeInputProps, 'getCode'> & { phoneLabel?: string }

/** A new password, and the code from an SMS which proves that the phone belongs to the user. */
export const NewPasswordFields = ({ getCode, phoneLabel = '手机号' }: NewPasswordFieldsProps) => (
  <FieldForm>
    <FormField name="tel" component={PhoneInput} label={phoneLabel} required />
    <FormField
      name="password"
      component={Input}
      label="新密码"
      required
      placeholder="8-16位，含大小写和数字"
      isPassword
      autoComplete="new-password"
      passwordRules="minlength: 8; maxlength: 16; required: lower; required: upper; required: digit;"
    />
    <FormField name="smscode" component={CodeInput} required phoneField="tel" getCode={getCode} />
  </FieldForm>
)

export const checkCredentials = ({ tel, password, smscode }: Credentials): Mistakes => ({
  tel: !tel ? '请输入手机号' : validators.mobile(tel) ? undefined : '请输入正确的手机号！',
  password: !password
    ? '请输入密码'
    : validators.password(password)
      ? undefined
      : '密码必须包含大小写字母和数字并且长度在8-16',
  smscode: smscode ? undefined : '请输入验证码',
})
