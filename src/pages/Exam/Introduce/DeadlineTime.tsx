/*
 * Draws the hour and minute of a given time as large digit tiles, two tiles and a unit for each.
 * The caller passes a valid time, since the digits are cut from its formatted text.
 */
import type { Dayjs } from 'dayjs'
import { StyleSheet, Text, View } from 'react-native'
import { theme } from '@/components/theme'

/** The time of day until which the paper may be taken. */
export const DeadlineTime = ({ time }: { time: Dayjs }) => (
  <View style={styles.row}>
    <TimeNumber digits={time.format('HH')} unit="时" />
    <TimeNumber digits={time.format('mm')} unit="分" />
  </View>
)

/**
 * Expects two characters. `HH` and `mm` pad with zeros, so five past nine gives "09" and "05", and
 * no tile stays empty.
 */
const TimeNumber = ({ digits, unit }: { digits: string; unit: string }) => (
  <>
    <Text style={styles.tile}>{digits[0]}</Text>
    <Text style={styles.tile}>{digits[1]}</Text>
    <Text style={styles.unit}>{unit}</Text>
  </>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  tile: {
    ...theme.text.huge,
    width: 30,
    paddingVertical: 9,
    borderRadius: 6,
    backgroundColor: '#E6F5F5',
    color: theme.primaryColor,
    fontWeight: 'bold',
    textAlign: 'center',
    overflow: 'hidden',
  },
  unit: { ...theme.text.normal, marginHorizontal: 4, color: theme.slate },
})
