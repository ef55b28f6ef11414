/*
 * Shows worked hours for a chosen range of dates: totals at the top and a table by shift type
 * below. `useRange` holds the range, and its `name` is the key for both requests, which run
 * independently. The totals are drawn with whatever `hours` holds at the time, while the table
 * shows a notice until its own rows arrive.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { Notice } from '@/components/Notice'
import { ProgressBar } from '@/components/ProgressBar'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import { getPersonalData, getPersonClassTypeList } from '@/services/schedule/statistics'
import { useDispatch } from '@/store'
import { DateRange } from './components/DateRange'
import { HoursFigures } from './components/HoursFigures'
import { useRange } from './components/useRange'

/** The hours that the user has worked, in total and by shift type. */
export function PersonalSummary() {
  const dispatch = useDispatch()
  const { range, setRange, name } = useRange()
  // The loading state is left out here, so the notice in the table speaks only for the shift
  // request.
  const { record: hours } = useRecord(name, () => dispatch(getPersonalData(range)), '统计加载失败')
  // Both records share the key `name`, yet each hook call keeps its own record. An empty array of
  // shifts is truthy and therefore leaves just the heading row, without a notice. The percentage
  // is parsed from text and divided by 100, so "45%" or 45 fills the bar to 0.45.
  const { record: shifts, ...loading } = useRecord(
    name,
    () => dispatch(getPersonClassTypeList(range)),
    '统计加载失败',
  )
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <DateRange range={range} setRange={setRange} />
      <View style={styles.hours}>
        <HoursFigures hours={hours} depositLabel="累计存欠" unit="小时" />
      </View>
      <Card style={styles.card}>
        <View style={styles.row}>
          <Text style={styles.title}>班种</Text>
          <Text style={styles.title}>个数</Text>
          <Text style={[styles.title, styles.wide]}>工时（小时）</Text>
        </View>
        {shifts?.map((shift) => (
          <View key={shift.name} style={styles.row}>
            <Text style={styles.cell}>{shift.name}</Text>
            <Text style={styles.cell}>{shift.num}</Text>
            <View style={[styles.wide, styles.bar]}>
              <Text style={styles.cell}>{shift.manHour}</Text>
              <ProgressBar
                percent={Number.parseFloat(`${shift.percent}`) / 100}
                style={styles.track}
              />
            </View>
          </View>
        ))}
        {!shifts && <Notice isSmall {...loading} />}
      </Card>
    </ScrollView>
  )
}

/**
 * `wide` comes after `title` in the heading's style array, so its `flex: 3` overrides the `flex:
 * 1`. Headings and rows thus share the proportions 1:1:3 and their columns line up.
 */
const styles = StyleSheet.create({
  page: { gap: 10, paddingBottom: 20 },
  hours: { flexDirection: 'row', backgroundColor: theme.white },
  card: { marginHorizontal: 10, paddingHorizontal: 10, paddingVertical: 8 },
  row: { minHeight: 40, flexDirection: 'row', alignItems: 'center' },
  title: { ...theme.text.normal, flex: 1, color: theme.slate, textAlign: 'center' },
  cell: { ...theme.text.normal, flex: 1, color: theme.black, textAlign: 'center' },
  wide: { flex: 3 },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  track: { width: 89 },
})
