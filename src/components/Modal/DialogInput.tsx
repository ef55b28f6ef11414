/*
 * Draws a text field for dialogs: the caller's props come after the defaults and can replace them,
 * while the caller's `style` is merged last, over the field's own look, instead of replacing it.
 */
import { StyleSheet, TextInput, type TextInputProps } from 'react-native'
import { theme } from '../theme'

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
    // The scrolling dialog would cut off a focus ring outside the border.
    outlineOffset: -1,
  },
  tall: { minHeight: 80, paddingVertical: 12, textAlignVertical: 'top' },
})
