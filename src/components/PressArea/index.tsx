import { Pressable, StyleSheet } from 'react-native'
import type { PressAreaProps } from './types'

/** What can be pressed. It dims meanwhile. */
export const PressArea = ({ style, ...props }: PressAreaProps) => (
  <Pressable
    {...props}
    style={({ pressed }) => [style, pressed && !!props.onPress && styles.pressed]}
  />
)

const styles = StyleSheet.create({ pressed: { opacity: 0.7 } })
