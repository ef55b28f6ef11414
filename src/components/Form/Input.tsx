import { createElement, useState } from 'react'
import { Platform, StyleSheet, Text } from 'react-native'
import { cleanNumericInput, inputNumberProcessor } from '@/utils/numberUtil'
import { IconButton } from '../IconButton'
import { theme } from '../theme'
import { FieldBlock } from './FieldBlock'
import type { FormFieldProps } from './field'
import { type BoxProps, TextBox } from './TextBox'

type InputProps = FormFieldProps<string | number> &
  BoxProps & {
    /** "number" stores a complete number as a number, not as a text. Needs `keyboardType="numeric"`. */
    valueType?: string
    /** The maximum length, shown with a counter. `maxLength` limits without a counter. */
    maxlength?: number
    /** Hides the text, and adds a button that shows it. */
    isPassword?: boolean
    /** A unit after the text, such as "年". */
    suffixText?: string
  }

/** A line of text or, with `keyboardType="numeric"`, a number. */
export function Input({
  input,
  meta,
  label,
  required,
  labelConfig,
  style,
  valueType,
  isPassword,
  suffixText,
  ...props
}: InputProps) {
  const isNumeric = props.keyboardType === 'numeric'
  const toValue = (text: string) => (valueType === 'number' ? inputNumberProcessor(text) : text)

  // "1.0" is stored as 1, but the box must still show "1.0" to a user who is typing "1.05".
  const [typed, setTyped] = useState<string>()
  const isTyping = typed !== undefined && toValue(typed) === input.value
  const text = isTyping ? typed : String(input.value ?? '')

  const [isShown, setShown] = useState(false)

  function type(raw: string) {
    if (!isNumeric) {
      // Keyboards add a space after an email address that they complete. Browsers remove that space, but the
      // phone apps have to do it here.
      const text = props.inputMode === 'email' ? raw.trim() : raw
      return input.onChange(text, { isInDraft: !isPassword && !props.secureTextEntry })
    }
    const numeral = cleanNumericInput(raw)
    setTyped(numeral)
    input.onChange(toValue(numeral))
  }

  return (
    <FieldBlock {...{ meta, label, required, labelConfig, style }}>
      <TextBox
        accessibilityLabel={label}
        secureTextEntry={isPassword && !isShown}
        autoCapitalize={isPassword ? 'none' : undefined}
        // In browsers, the "numeric" keyboard has no decimal point.
        inputMode={isNumeric && Platform.OS === 'web' ? 'decimal' : undefined}
        {...props}
        input={input}
        meta={meta}
        text={text}
        onType={type}
        onBlur={(event) => {
          setTyped(undefined)
          props.onBlur?.(event)
        }}
        end={
          isPassword ? (
            <IconButton
              icon={isShown ? 'eye' : 'eyeOff'}
              label={isShown ? '隐藏密码' : '显示密码'}
              size={20}
              color={theme.slate}
              onPress={() => setShown(!isShown)}
            />
          ) : (
            suffixText && <Text style={styles.suffix}>{suffixText}</Text>
          )
        }
      />
      {isNumeric && Platform.OS === 'web' && createElement('input', HIDDEN_NAME_BOX)}
    </FieldBlock>
  )
}

/**
 * Browsers may fill the user name into the last text field before a password. A hidden field behind each
 * numeric field gets it instead. Numeric fields with `autoComplete="username"` are still filled in.
 */
const HIDDEN_NAME_BOX = {
  type: 'text',
  tabIndex: -1,
  'aria-hidden': true,
  style: {
    position: 'absolute',
    width: 0,
    height: 0,
    minHeight: 0,
    padding: 0,
    border: 'none',
    opacity: 0,
    overflow: 'hidden',
  },
} as const

const styles = StyleSheet.create({
  suffix: {
    ...theme.text.normal,
    paddingLeft: 8,
    borderLeftWidth: 1,
    borderLeftColor: theme.fieldBorder,
    color: theme.black,
  },
})
