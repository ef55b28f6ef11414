/*
 * Draws a week calendar above two rows of fixed sample figures. The calendar reports a change of
 * month, which is kept in state only to label its left side. The rows don't depend on the
 * calendar, so choosing another week leaves their figures as they are.
 */
import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { Calendar } from '@/components/Calendar'
import { DashedLine } from '@/components/DashedLine'
import { theme } from '@/components/theme'
import { monthOf, today } from '@/utils/days'
import { SampleNote, SampleRow } from './week/SampleRow'

/** How many nurses work each shift of a week. Sample data: the server doesn't send the counts yet. */
export function ScheduleCheck() {
  const [month, setMonth] = useState(today)
  return (
    <>
      <Calendar
        mode="week"
        onMonthYearChange={setMonth}
        calendarLeftRender={() => <Text style={styles.month}>{monthOf(month)}月</Text>}
      />
      <DashedLine />
      {['白班', '夜班'].map((name) => (
        <SampleRow key={name} name={name} text="(6)">
          <Text style={styles.count}>1</Text>
        </SampleRow>
      ))}
      <SampleNote />
    </>
  )
}

const styles = StyleSheet.create({
  month: { ...theme.text.normal, width: 60, alignSelf: 'center', textAlign: 'center' },
  count: { ...theme.text.normal, color: theme.black },
})
