import type { StyleProp, ViewStyle } from 'react-native'

export type { PickerOption } from '@/services/formRecord'

/** What `FormField` hands to a field, and what every field understands. */
export type FormFieldProps<Value = unknown> = {
  input: {
    name: string
    /** The empty text as long as the form has no value. */
    value: Value | ''
    onChange(value: Value): void
    /** Marks the field as left: from then on it shows its error. */
    onBlur(): void
    onFocus(): void
  }
  meta: { error?: string; touched?: boolean }

  label?: string
  /** Shows the mark; the check itself belongs to the form's rules. */
  required?: boolean
  labelConfig?: { labelBold?: boolean; labelPosition?: 'top' | 'none' }
  placeholder?: string
  /** Of the whole block: label, box and hint. */
  style?: StyleProp<ViewStyle>
}
