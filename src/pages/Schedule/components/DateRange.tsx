/*
 * Shows two date pickers for the ends of a range that the caller owns. A choice copies the range,
 * replaces one end and hands the copy to `setRange`, with the day written like 2024/03/05.
 */
import dayjs from 'dayjs'
import { StyleSheet, Text, View } from 'react-native'
import { DatePickerField } from '@/components/Form/DatePickerField'
import { Icon } from '@/components/Icon'
import { Touch, type TouchProps } from '@/components/Touch'
import { theme } from '@/components/theme'
import type { useRange } from './useRange'

export function DateRange({ range, setRange }: Omit<ReturnType<typeof useRange>, 'name'>) {
  // `end` is both the field to read and the one to replace, so one function serves both pickers.
  // The lower limit moves along with the present, ten years back.
  const picker = (end: keyof typeof range) => (
    <DatePickerField
      value={range[end]}
      minDate={dayjs().subtract(10, 'year').toDate()}
      Wrapper={DateRangeTrigger}
      onChange={(date) => setRange({ ...range, [end]: dayjs(date).format('YYYY/MM/DD') })}
    />
  )
  return (
    <View style={styles.row}>
      {picker('rangeStartDate')}
      <Text style={styles.text}>至</Text>
      {picker('rangeEndDate')}
    </View>
  )
}

/**
 * Defined outside `DateRange` because a component created during rendering would be a new type
 * each time, and React would mount the trigger again.
 */
const DateRangeTrigger = ({ children, ...props }: Pick<TouchProps, 'onPress' | 'children'>) => (
  <Touch {...props} style={styles.trigger}>
    {children}
    <Icon name="down" size={12} color={theme.grey} />
  </Touch>
)

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.white,
  },
  trigger: {
    minWidth: 108,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
  },
  text: { ...theme.text.normal, color: theme.slate },
})
