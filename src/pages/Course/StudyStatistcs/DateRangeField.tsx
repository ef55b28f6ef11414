/*
 * Lays out the start and end date of a form side by side, or below each other when the row is too
 * narrow. The values belong to the surrounding form, under `startDate` and `endDate`.
 */
import dayjs from 'dayjs'
import { StyleSheet, Text, View } from 'react-native'
import { DatePicker } from '@/components/Form/DatePicker'
import { FormField } from '@/components/Form/FormField'
import { theme } from '@/components/theme'

export function DateRangeField() {
  // Both fields share these limits. On any day in 2024, they run from 1 January 2022 to 31
  // December 2024. The order of the two dates isn't checked here.
  const bounds = {
    dateFormat: 'YYYY-MM-DD',
    minDate: dayjs().subtract(2, 'year').startOf('year').toDate(),
    maxDate: dayjs().endOf('year').toDate(),
  }
  return (
    <View style={styles.row}>
      <View style={styles.date}>
        <FormField name="startDate" component={DatePicker} label="开始时间" {...bounds} />
      </View>
      <View style={styles.date}>
        <Text style={styles.between}>至</Text>
        <FormField name="endDate" component={DatePicker} label="结束时间" {...bounds} />
      </View>
    </View>
  )
}

/**
 * `columnGap`, the width of `between` and its negative `left` must stay equal, or the text no
 * longer fills the gap exactly.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    columnGap: 26,
    overflow: 'hidden',
  },
  date: { flexGrow: 1, flexBasis: 'auto' },
  // The text between the two fields. When the fields wrap onto two lines, it is outside the row, and hidden.
  between: {
    ...theme.text.normal,
    position: 'absolute',
    left: -26,
    bottom: 12,
    width: 26,
    color: theme.slate,
    textAlign: 'center',
  },
})
