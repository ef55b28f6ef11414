import { StyleSheet, Text, View } from 'react-native'
import { theme } from '@/components/theme'

export type Figure = { title: string; number?: number | string; unit: string }

/** Totals side by side. A total that the server doesn't know is shown as "-", not as 0. */
export const StatisticsCard = ({ items }: { items: Figure[] }) => (
  <View style={styles.card}>
    {items.map(({ title, number, unit }, index) => (
      <View key={title} accessible style={[styles.cell, index > 0 && styles.ruled]}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.number}>
          {number ?? '-'}
          <Text style={styles.unit}> {unit}</Text>
        </Text>
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  card: {
    minHeight: 88,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.12)',
    borderRadius: 16,
    backgroundColor: 'rgba(255, 255, 255, 0.06)',
  },
  cell: { flex: 1, gap: 4, paddingVertical: 8, paddingHorizontal: 6 },
  ruled: { borderLeftWidth: 1, borderLeftColor: 'rgba(255, 255, 255, 0.12)' },
  title: { ...theme.text.small, color: 'rgba(255, 255, 255, 0.6)', textAlign: 'center' },
  // Small enough for seven digits and the unit in a third of a phone's width.
  number: { ...theme.text.title, color: theme.white, fontWeight: 'bold', textAlign: 'center' },
  unit: { ...theme.text.small, fontWeight: 'normal' },
})
