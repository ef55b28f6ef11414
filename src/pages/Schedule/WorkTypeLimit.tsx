/*
 * Draws a fixed table: a header with the weekday names, two identical rows with a shift and its
 * limits, a row with a plus sign, and a closing note. It takes no props and keeps no state, and
 * the days from `getWeekDays` are its only computed content.
 */
import { StyleSheet, Text, View } from 'react-native'
import { getWeekDays, weekdayName } from '@/components/Calendar/weeks'
import { theme } from '@/components/theme'
import { SampleNote, SampleRow } from './week/SampleRow'

/** How many nurses each shift of a day needs. Sample data: nothing can be chosen yet. */
export const WorkTypeLimit = () => (
  <>
    <View style={styles.head}>
      {getWeekDays().map((day) => (
        <Text key={day} style={styles.day}>
          {weekdayName(day)}
        </Text>
      ))}
    </View>
    {[1, 2].map((row) => (
      <SampleRow key={row}>
        <Text style={styles.shift}>白班</Text>
        <Text style={styles.limits}>2 1</Text>
      </SampleRow>
    ))}
    <SampleRow>
      <Text style={styles.plus}>+</Text>
    </SampleRow>
    <SampleNote />
  </>
)

/**
 * `flex: 1` divides the header evenly, however many days there are. `alignSelf: 'stretch'`
 * overrides the alignment that the parent sets for its children.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', paddingVertical: 8, backgroundColor: theme.white },
  day: { ...theme.text.small, flex: 1, color: theme.slate, textAlign: 'center' },
  shift: {
    ...theme.text.small,
    alignSelf: 'stretch',
    backgroundColor: theme.primaryColor,
    color: theme.white,
    textAlign: 'center',
  },
  limits: { ...theme.text.small, color: theme.primaryColor },
  plus: { ...theme.text.large, color: theme.grey },
})
