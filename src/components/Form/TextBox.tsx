import { type ReactNode, type RefObject, useRef, useState } from 'react'
import { StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native'
import { theme } from '../theme'
import type { FormFieldProps } from './field'
import { useNextBox } from './places'

/** The props that text fields pass on to their box: those of a `TextInput`, without its value and style. */
export type BoxProps = Omit<
  TextInputProps,
  'value' | 'defaultValue' | 'onChangeText' | 'style' | 'children'
> & {
  /** The number of visible lines, if the box is `multiline`. */
  rows?: number
  start?: ReactNode
}

type TextBoxProps = BoxProps & {
  input: FormFieldProps['input']
  meta: FormFieldProps['meta']
  text: string
  onType: (text: string) => void
  /** The maximum length, shown with a counter. */
  maxlength?: number
  end?: ReactNode
  /** Lets the parent focus the box. */
  boxRef?: RefObject<TextInput | null>
}

/** The box with a border that all text fields share. */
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
  const ownRef = useRef<TextInput>(null)
  const box = boxRef ?? ownRef
  const focusNext = useNextBox(input.name, box)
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
        onSubmitEditing={focusNext}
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
    // The coloured border already shows the focus, so the browser's own outline is hidden.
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
