import { StyleSheet, TextInput, type TextInputProps } from 'react-native'
import { theme } from '../theme'

/** A field in a dialog: of one line, or `multiline` of several. */
export const DialogInput = ({ style, ...props }: TextInputProps) => (
  <TextInput
    placeholderTextColor={theme.hint}
    returnKeyType="done"
    {...props}
    style={[styles.input, props.multiline && styles.tall, style]}
  />
)

const styles = StyleSheet.create({
  input: {
    ...theme.input,
    alignSelf: 'stretch',
    minHeight: 44,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: theme.fieldBorder,
    borderRadius: 8,
    // The dialog scrolls, and would cut off a ring around the field.
    outlineOffset: -1,
  },
  tall: { minHeight: 80, paddingVertical: 12, textAlignVertical: 'top' },
})
