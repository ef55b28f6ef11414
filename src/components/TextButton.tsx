import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native'
import { Icon } from './Icon'
import { Touch, type TouchProps } from './Touch'
import { theme } from './theme'

type TextButtonProps = Omit<TouchProps, 'style' | 'children'> & {
  text: string
  type?: 'primary'
  /** For a button that opens another page. */
  hasArrow?: boolean
  /** Applies to the text, not to the area that can be pressed. */
  style?: StyleProp<TextStyle>
}

export const TextButton = ({ text, type, hasArrow, style, ...props }: TextButtonProps) => (
  <Touch role={hasArrow ? 'link' : 'button'} style={styles.button} {...props}>
    <Text style={[styles.text, type === 'primary' && styles.primary, style]}>{text}</Text>
    {hasArrow && <Icon name="forward" size={12} color={theme.slate} />}
  </Touch>
)

const styles = StyleSheet.create({
  // Large enough for a finger. For a screen reader, the area that `Touch` adds is not part of the button.
  button: { flexDirection: 'row', alignItems: 'center', gap: 2, padding: 13, margin: -13 },
  text: { ...theme.text.small, color: theme.slate },
  primary: { color: theme.primaryColor },
})
