import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Icon, type IconProps } from './Icon'
import { Touch, type TouchProps } from './Touch'

type IconButtonProps = Omit<TouchProps, 'style' | 'children'> &
  Omit<IconProps, 'name'> & {
    icon: IconProps['name']
    /** Tells users of a screen reader what the button does. */
    label: string
    style?: StyleProp<ViewStyle>
  }

export const IconButton = ({ icon, label, size, color, style, ...props }: IconButtonProps) => (
  <Touch role="button" accessibilityLabel={label} style={[styles.button, style]} {...props}>
    <Icon name={icon} size={size} color={color} />
  </Touch>
)

const styles = StyleSheet.create({
  // Makes the area that can be pressed larger than the icon. Browsers don't support `hitSlop`.
  button: { padding: 12, margin: -12 },
})
