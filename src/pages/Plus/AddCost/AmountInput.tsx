/*
 * Edits one amount with two controls that share the same form value. A chip stores its own value,
 * while typed text passes through `cleanAmount` first. Because both write plain strings, typing
 * "100" also marks the chip for 100.
 */
import { StyleSheet, Text } from 'react-native'
import { Chips } from '@/components/Form/Chips'
import { FieldBlock } from '@/components/Form/FieldBlock'
import type { FormFieldProps } from '@/components/Form/field'
import { TextBox } from '@/components/Form/TextBox'
import { theme } from '@/components/theme'
import { cleanNumericInput } from '@/utils/numberUtil'

/**
 * The unit is only in the label: `value` is what the form stores. The chosen chip is found by
 * comparing strings, so "100" marks a chip, but "100.0" marks none.
 */
const AMOUNTS = ['50', '100', '150'].map((value) => ({ value, label: `${value}元` }))

/** Keeps the digits and at most one decimal point: "。5" becomes "0.5". */
export const cleanAmount = (text: string) =>
  cleanNumericInput(text).replace('-', '').replace(/^\./, '0.')

/** An amount in yuan: one of the suggestions, or one that the user types. */
export function AmountInput({ input, meta, placeholder, ...props }: FormFieldProps<string>) {
  return (
    <FieldBlock meta={meta} {...props}>
      <Chips
        role="radio"
        options={AMOUNTS}
        isChosen={({ value }) => value === input.value}
        onPress={({ value }) => input.onChange(String(value))}
      />
      <TextBox
        accessibilityLabel={props.label}
        keyboardType="numeric"
        inputMode="decimal"
        placeholder={placeholder || '点击输入新增金额'}
        input={input}
        meta={meta}
        text={String(input.value)}
        onType={(text) => input.onChange(cleanAmount(text))}
        start={<Text style={styles.sign}>¥</Text>}
      />
    </FieldBlock>
  )
}

const styles = StyleSheet.create({
  sign: { ...theme.text.large, alignSelf: 'center', paddingLeft: 12, color: theme.black },
})
