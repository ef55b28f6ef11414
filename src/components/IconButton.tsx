import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Icon, type IconProps } from './Icon'
import { Touch, type TouchProps } from './Touch'

type IconButtonProps = Omit<TouchProps, 'style' | 'children'> &
  Omit<IconProps, 'name'> & {
    icon: IconProps['name']
    /** What a press does, for a screen reader. */
    label: string
    style?: StyleProp<ViewStyle>
  }

export const IconButton = ({ icon, label, size, color, style, ...props }: IconButtonProps) => (
  <Touch accessibilityLabel={label} style={[styles.button, style]} {...props}>
    <Icon name={icon} size={size} color={color} />
  </Touch>
)

const styles = StyleSheet.create({
  // A finger needs more room than the icon; browsers know no `hitSlop`.
  button: { padding: 12, margin: -12 },
})
