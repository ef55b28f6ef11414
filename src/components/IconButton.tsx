import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native'
import { Icon, type IconProps } from './Icon'

type IconButtonProps = Omit<PressableProps, 'style' | 'children'> &
  Omit<IconProps, 'name'> & {
    icon: IconProps['name']
    /** What a press does, for a screen reader. */
    label: string
    style?: StyleProp<ViewStyle>
  }

export const IconButton = ({ icon, label, size, color, style, ...props }: IconButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    style={({ pressed }) => [styles.button, pressed && styles.pressed, style]}
    {...props}
  >
    <Icon name={icon} size={size} color={color} />
  </Pressable>
)

const styles = StyleSheet.create({
  // A finger needs more room than the icon; browsers know no `hitSlop`.
  button: { padding: 12, margin: -12 },
  pressed: { opacity: 0.7 },
})
