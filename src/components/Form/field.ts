import type { RefObject } from 'react'
import type { StyleProp, View, ViewStyle } from 'react-native'

import type { ChangeOptions } from './changes'

export type { PickerOption } from '@/services/formRecord'

/** `input` and `meta` are passed by `FormField`. The other props are the same for all fields. */
export type FormFieldProps<Value = unknown> = {
  input: {
    name: string
    /** An empty text if the form has no value. */
    value: Value | ''
    onChange(value: Value, options?: ChangeOptions): void
    onBlur(): void
    onFocus(): void
  }
  meta: {
    /** The message about a wrong value. It disappears when the value changes. */
    error?: string
    /** The view that the page scrolls to if the value is wrong. */
    place?: RefObject<View | null>
  }

  label?: string
  /** Only adds a "*" to the label. The form itself checks the value. */
  required?: boolean
  labelConfig?: { labelBold?: boolean; labelPosition?: 'top' | 'none' }
  placeholder?: string
  /** Applies to the whole field: label, box and hint. */
  style?: StyleProp<ViewStyle>
}
