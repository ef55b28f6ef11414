/*
 * Shows four figures side by side, with a border before each but the first. Without `hours` each
 * of them reads "-", while a missing or zero value within `hours` reads 0 with the unit.
 */
import { StyleSheet, Text, View } from 'react-native'
import { theme } from '@/components/theme'
import type { PersonalData } from '@/services/schedule/statistics'

type HoursFiguresProps = {
  hours?: PersonalData
  depositLabel: string
  unit?: string
}

/** The hours that a nurse has worked in a range of days. */
export const HoursFigures = ({ hours, depositLabel, unit = '' }: HoursFiguresProps) => {
  // The caller's label becomes a key of this object. It has to differ from the three fixed labels,
  // or it would replace one of them and leave only three figures.
  const figures = {
    总工时: hours?.manHour,
    加班: hours?.add,
    扣班: hours?.minus,
    [depositLabel]: hours?.deposit,
  }
  return (
    <View style={styles.row}>
      {Object.entries(figures).map(([label, value], place) => (
        <View key={label} style={[styles.figure, place > 0 && styles.divided]}>
          <Text style={styles.label}>{label}</Text>
          <Text numberOfLines={1} style={styles.value}>
            {hours ? `${value || 0}${unit}` : '-'}
          </Text>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', paddingVertical: 14 },
  figure: { flex: 1, minWidth: 0, alignItems: 'center', gap: 4 },
  divided: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: '#DFE4ED' },
  label: { ...theme.text.normal, color: theme.slate },
  value: { ...theme.text.large, color: theme.primaryColor, fontWeight: 'bold' },
})
