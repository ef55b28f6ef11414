import type { ComponentProps } from 'react'
import { digitsOf } from '@/utils/numberUtil'
import { Input } from './Input'

/** Users and phones also fill in numbers such as "+86 138 0013 8000". */
const plainNumber = (text: unknown) => digitsOf(String(text).replace(/^\s*(\+|00)86/, ''))

/** A mobile number. Password managers use it as the user name. */
export const PhoneInput = (props: ComponentProps<typeof Input>) => (
  <Input
    label="手机号"
    placeholder="请输入手机号"
    inputMode="tel"
    autoComplete="username"
    {...props}
    input={{ ...props.input, onChange: (text) => props.input.onChange(plainNumber(text)) }}
  />
)
