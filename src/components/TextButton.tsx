import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
} from 'react-native'
import { theme } from './theme'

type TextButtonProps = Omit<PressableProps, 'style' | 'children'> & {
  text: string
  type?: 'primary'
  /** Of the text. */
  style?: StyleProp<TextStyle>
}

export const TextButton = ({ text, type, style, ...props }: TextButtonProps) => (
  <Pressable accessibilityRole="button" style={styles.button} {...props}>
    {({ pressed }) => (
      <Text
        style={[
          styles.text,
          type === 'primary' && styles.primary,
          pressed && styles.pressed,
          style,
        ]}
      >
        {text}
      </Text>
    )}
  </Pressable>
)

const styles = StyleSheet.create({
  // A finger needs more room than the text; browsers know no `hitSlop`.
  button: { padding: 12, margin: -12 },
  text: { color: theme.grey, fontSize: 12 },
  primary: { color: theme.primaryColor },
  pressed: { opacity: 0.7 },
})
