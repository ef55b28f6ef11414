/*
 * Renders the label text of a field, with a red asterisk before or after it if the field is
 * required.
 */
import { StyleSheet, Text } from 'react-native'
import { theme } from '../theme'
import type { FormFieldProps } from './field'

export type FormLabelProps = Pick<FormFieldProps, 'label' | 'required'> &
  FormFieldProps['labelConfig'] & {
    /** Puts the required mark after the text, not before it. */
    markAfter?: boolean
  }

export function FormLabel(props: FormLabelProps) {
  const { label, required, labelBold, labelPosition, markAfter } = props
  // Returning null, not an empty text, keeps `FieldBlock` from adding its gap of 8 above the box.
  if (labelPosition === 'none' || !(label || required)) return null
  const mark = required && <Text style={styles.mark}>*</Text>
  return (
    <Text style={[styles.label, labelBold && styles.bold]}>
      {!markAfter && mark}
      {label}
      {markAfter && mark}
    </Text>
  )
}

const styles = StyleSheet.create({
  label: { ...theme.text.normal, color: theme.black },
  bold: { fontWeight: 'bold' },
  mark: { color: theme.red },
})
