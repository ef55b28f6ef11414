import { Pressable, StyleSheet } from 'react-native'
import type { PressAreaProps } from './types'

/** A part that dims while it is pressed. */
export const PressArea = ({ style, ...props }: PressAreaProps) => (
  <Pressable
    {...props}
    style={({ pressed }) => [style, pressed && !!props.onPress && styles.pressed]}
  />
)

const styles = StyleSheet.create({ pressed: { opacity: 0.7 } })
