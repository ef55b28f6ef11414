import { Pressable, type PressableProps, StyleSheet } from 'react-native'
import { RingedTovi } from '../components/Tovi'

/** The raised button; a ring turns around it while its tab is open. */
export const CircleTab = ({ isFocused, ...props }: PressableProps & { isFocused: boolean }) => (
  <Pressable style={styles.slot} {...props}>
    <RingedTovi isActive={isFocused} />
  </Pressable>
)

const styles = StyleSheet.create({ slot: { marginTop: -26 } })
