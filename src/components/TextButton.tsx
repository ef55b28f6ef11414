import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native'
import { Touch, type TouchProps } from './Touch'
import { theme } from './theme'

type TextButtonProps = Omit<TouchProps, 'style' | 'children'> & {
  text: string
  type?: 'primary'
  /** Of the text. */
  style?: StyleProp<TextStyle>
}

export const TextButton = ({ text, type, style, ...props }: TextButtonProps) => (
  <Touch style={styles.button} {...props}>
    <Text style={[styles.text, type === 'primary' && styles.primary, style]}>{text}</Text>
  </Touch>
)

const styles = StyleSheet.create({
  // As large as a finger, also for whoever explores the screen by touch.
  button: { padding: 13, margin: -13 },
  text: { ...theme.text.small, color: theme.slate },
  primary: { color: theme.primaryColor },
})
