import type { ComponentProps } from 'react'
import { digitsOf } from '@/utils/numberUtil'
import { Input } from './Input'

/** Phones fill in "+86 138 0013 8000", and so do people. */
const plainNumber = (text: unknown) => digitsOf(String(text).replace(/^\s*(\+|00)86/, ''))

/** A mobile number. To a password manager it is the name of the account. */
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
