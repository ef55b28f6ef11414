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
    /** Stores a complete number as a number. Needs the numeric keyboard. */
    valueType?: string
    /** The most characters, with a counter. `maxLength` limits without one. */
    maxlength?: number
    /** Hides the text behind an eye. */
    isPassword?: boolean
    /** A unit behind the text, such as "年". */
    suffixText?: string
  }

/** A line of text or, with `keyboardType="numeric"`, a number. The model of all fields. */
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

  // "1.0" is stored as 1, but must stay "1.0" under the hands of somebody who types 1.05.
  const [typed, setTyped] = useState<string>()
  const isTyping = typed !== undefined && toValue(typed) === input.value
  const text = isTyping ? typed : String(input.value ?? '')

  const [isShown, setShown] = useState(false)

  function type(raw: string) {
    if (!isNumeric) {
      // Keyboards put a blank behind an address that they complete. Browsers leave it out.
      const text = props.inputMode === 'email' ? raw.trim() : raw
      return input.onChange(text, { isKept: !isPassword && !props.secureTextEntry })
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
        // A browser's "numeric" keyboard has no point.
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
      {isNumeric && Platform.OS === 'web' && createElement('input', NAME_CATCHER)}
    </FieldBlock>
  )
}

/**
 * A browser may take the text box before a password for the user's name, and fill it in. Here it
 * finds this one first, unless the number's own `autoComplete` asks for the name.
 */
const NAME_CATCHER = {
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
