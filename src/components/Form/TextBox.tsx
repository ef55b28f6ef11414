import { type ReactNode, type RefObject, useRef, useState } from 'react'
import { StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native'
import { theme } from '../theme'
import type { FormFieldProps } from './field'
import { useNextBox } from './places'

/** What a text field takes for its box: all that a text input knows, except what binds it. */
export type BoxProps = Omit<
  TextInputProps,
  'value' | 'defaultValue' | 'onChangeText' | 'style' | 'children'
> & {
  /** The lines in view, if there are several. */
  rows?: number
  /** What stands before the text. */
  start?: ReactNode
}

type TextBoxProps = BoxProps & {
  input: FormFieldProps['input']
  meta: FormFieldProps['meta']
  text: string
  onType: (text: string) => void
  /** The most characters, counted beside the text. */
  maxlength?: number
  /** What stands at the right end. */
  end?: ReactNode
  /** For whoever moves the focus here. */
  boxRef?: RefObject<TextInput | null>
}

/** The bordered box of all fields that one types into. */
export function TextBox({
  input,
  meta,
  text,
  onType,
  maxlength,
  end,
  boxRef,
  rows = 3,
  start,
  ...props
}: TextBoxProps) {
  const own = useRef<TextInput>(null)
  const box = boxRef ?? own
  const moveOn = useNextBox(input.name, box)
  const [isActive, setActive] = useState(false)
  const isWrong = !!meta.error
  const isTall = props.multiline

  return (
    <View
      style={[
        styles.box,
        isTall && styles.tall,
        isActive && styles.active,
        isWrong && styles.wrong,
        props.editable === false && styles.locked,
      ]}
    >
      {start}
      <TextInput
        ref={box}
        placeholderTextColor={theme.hint}
        maxLength={maxlength}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={moveOn}
        aria-invalid={isWrong}
        {...props}
        value={text}
        onChangeText={onType}
        onFocus={(event) => {
          setActive(true)
          input.onFocus()
          props.onFocus?.(event)
        }}
        onBlur={(event) => {
          setActive(false)
          input.onBlur()
          props.onBlur?.(event)
        }}
        style={[styles.text, isTall && [styles.tallText, { minHeight: rows * LINE + 30 }]]}
      />
      {(!!maxlength || !!end) && (
        <View style={[styles.end, isTall && styles.below]}>
          {!!maxlength && (
            <Text style={styles.count}>
              {text.length}/{maxlength}
            </Text>
          )}
          {end}
        </View>
      )}
    </View>
  )
}

const LINE = 20

const styles = StyleSheet.create({
  box: {
    minHeight: 44,
    flexDirection: 'row',
    borderWidth: 1,
    borderColor: theme.fieldBorder,
    borderRadius: 8,
    backgroundColor: theme.white,
  },
  tall: { flexDirection: 'column' },
  active: { borderColor: theme.primaryColor },
  wrong: { borderColor: theme.red },
  locked: { backgroundColor: theme.backgroundColor },
  text: {
    ...theme.input,
    flex: 1,
    minWidth: 0,
    paddingVertical: 8,
    paddingHorizontal: 12,
    // The border tells where she types; browsers would draw another one.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  tallText: { flex: 0, flexBasis: 'auto', lineHeight: LINE, textAlignVertical: 'top' },
  end: {
    minWidth: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 8,
    paddingRight: 12,
  },
  below: { paddingBottom: 8 },
  count: { ...theme.text.small, color: theme.slate },
})
