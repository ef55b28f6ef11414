import { StyleSheet } from 'react-native'
import { Touch, type TouchProps } from '@/components/Touch'
import { RingedTovi } from '../components/Tovi'

/** The raised button in the middle. A ring turns around it while its tab is open. */
export const CircleTab = ({ isFocused, ...props }: TouchProps & { isFocused: boolean }) => (
  <Touch style={styles.slot} {...props}>
    <RingedTovi isActive={isFocused} />
  </Touch>
)

const styles = StyleSheet.create({ slot: { marginTop: -26 } })
