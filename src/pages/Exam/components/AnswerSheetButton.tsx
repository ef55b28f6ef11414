/*
 * A small icon with its caption that calls onPress; what opens is up to the parent.
 */
import { StyleSheet, Text } from 'react-native'
import { Icon } from '@/components/Icon'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'

export const AnswerSheetButton = ({ onPress }: { onPress: () => void }) => (
  <Touch style={styles.button} onPress={onPress}>
    <Icon name="card" size={22} color={theme.slate} />
    <Text style={styles.label}>答题卡</Text>
  </Touch>
)

const styles = StyleSheet.create({
  button: { alignItems: 'center' },
  label: { ...theme.text.tiny, color: theme.slate },
})
