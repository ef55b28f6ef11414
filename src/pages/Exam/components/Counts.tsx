/*
 * Lays out labelled numbers of questions side by side in columns of equal width.
 */
import { StyleSheet, Text, View } from 'react-native'
import { theme } from '@/components/theme'

type CountsProps = { counts: { label: string; count?: number; color?: string }[] }

/**
 * Labels serve as keys and must differ within one list. A count that is undefined shows as 0, so a
 * result lacking the field still fills its column.
 */
export const Counts = ({ counts }: CountsProps) => (
  <View style={styles.row}>
    {counts.map(({ label, count = 0, color }) => (
      <View key={label} style={styles.column}>
        <Text style={styles.label}>{label}</Text>
        <Text style={[styles.count, { color }]}>
          {count}
          <Text style={styles.label}>题</Text>
        </Text>
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  row: { alignSelf: 'stretch', flexDirection: 'row' },
  column: { flex: 1, alignItems: 'center', gap: 4 },
  label: { ...theme.text.normal, color: theme.slate, fontWeight: 'normal' },
  count: { ...theme.text.title, fontWeight: 'bold' },
})
