import { type ReactNode, useContext } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { theme } from '../theme'
import { Sending } from './Form'
import { FormLabel, type FormLabelProps } from './FormLabel'
import type { FormFieldProps } from './field'

type FieldBlockProps = Pick<FormFieldProps, 'label' | 'required' | 'labelConfig' | 'style'> &
  Pick<FormLabelProps, 'markAfter'> & {
    /** Not needed for read-only values. */
    meta?: FormFieldProps['meta']
    tip?: string
    /** The space above the field. */
    mTop?: number
    children: ReactNode
  }

/**
 * The layout that all fields share: label, box, error and hint. A field that `FormField` binds can't be
 * pressed while its form is being sent.
 */
export function FieldBlock(props: FieldBlockProps) {
  const { label, required, markAfter, labelConfig, style, meta, tip, mTop = 20, children } = props
  const isLocked = useContext(Sending) && !!meta?.place
  return (
    <View
      ref={meta?.place}
      style={[styles.block, { marginTop: mTop }, style, isLocked && styles.locked]}
    >
      <FormLabel label={label} required={required} markAfter={markAfter} {...labelConfig} />
      {children}
      {meta?.error && (
        <Text role="alert" style={styles.error}>
          {meta.error}
        </Text>
      )}
      {tip && <Text style={styles.tip}>{tip}</Text>}
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: 8 },
  locked: { opacity: 0.6, pointerEvents: 'none' },
  error: { ...theme.text.small, color: theme.red },
  tip: { ...theme.text.small, color: theme.slate },
})
