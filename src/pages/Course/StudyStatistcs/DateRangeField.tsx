import dayjs from 'dayjs'
import { StyleSheet, Text, View } from 'react-native'
import { DatePicker } from '@/components/Form/DatePicker'
import { FormField } from '@/components/Form/FormField'
import { theme } from '@/components/theme'

/** The first and the last day of a time, this year or up to two years before. */
export function DateRangeField() {
  const bounds = {
    dateFormat: 'YYYY-MM-DD',
    minDate: dayjs().subtract(2, 'year').startOf('year').toDate(),
    maxDate: dayjs().endOf('year').toDate(),
    style: styles.date,
  }
  return (
    <View style={styles.row}>
      <FormField name="startDate" component={DatePicker} label="开始时间" {...bounds} />
      <Text style={styles.between}>至</Text>
      <FormField name="endDate" component={DatePicker} label="结束时间" {...bounds} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: 6 },
  date: { flex: 1, minWidth: 140 },
  between: { ...theme.text.normal, paddingBottom: 12, color: theme.slate },
})
