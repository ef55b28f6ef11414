import type { RefObject } from 'react'
import type { StyleProp, View, ViewStyle } from 'react-native'

import type { ChangeOptions } from './changes'

export type { PickerOption } from '@/services/formRecord'

/** What `FormField` hands to a field, and what every field understands. */
export type FormFieldProps<Value = unknown> = {
  input: {
    name: string
    /** The empty text as long as the form has no value. */
    value: Value | ''
    onChange(value: Value, options?: ChangeOptions): void
    onBlur(): void
    onFocus(): void
  }
  meta: {
    /** What is wrong with the value, until it is changed. */
    error?: string
    /** Where the field stands. */
    place?: RefObject<View | null>
  }

  label?: string
  /** Shows the mark; the check itself belongs to the form's rules. */
  required?: boolean
  labelConfig?: { labelBold?: boolean; labelPosition?: 'top' | 'none' }
  placeholder?: string
  /** Of the whole block: label, box and hint. */
  style?: StyleProp<ViewStyle>
}
