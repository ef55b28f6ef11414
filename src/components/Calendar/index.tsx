import { type ReactNode, useLayoutEffect, useState } from 'react'
import { Animated, StyleSheet, Text, View } from 'react-native'
import { useStableCallback } from '@/hooks/useStableCallback'
import { addDays, addMonths, firstOfMonth, monthOf, today } from '@/utils/days'
import { theme } from '../theme'
import { Day } from './Day'
import { Header } from './Header'
import { useSlide } from './useSlide'
import { getMonthWeeks, weekdayName } from './weeks'

type CalendarProps = {
  /** Shows a whole month, or one of its weeks. */
  mode?: 'calendar' | 'week'
  /** The day on which the department's weeks begin, such as "周三". */
  firstDayOfCycle?: string
  /** Shown below the number of a day. */
  dayCellRender?: (day: string, isSelected: boolean) => ReactNode
  /** Shown to the left of the days. It is as wide as the column of names in a plan. */
  calendarLeftRender?: () => ReactNode
  onSelectedChange?: (day: string) => void
  /** Called for each week that is shown, also for the first one. */
  onWeekChange?: (days: string[]) => void
  /** Called for each month that is shown, with one of its days. */
  onMonthYearChange?: (day: string) => void
}

export function Calendar({
  mode = 'calendar',
  firstDayOfCycle,
  dayCellRender,
  calendarLeftRender,
  onSelectedChange,
  onWeekChange,
  onMonthYearChange,
}: CalendarProps) {
  /** The month and the week of this day are shown. */
  const [activeDay, setActiveDay] = useState(today)
  const [selectedDay, setSelectedDay] = useState('')
  const { slide, style } = useSlide()
  const weeks = getMonthWeeks(firstDayOfCycle, activeDay)
  const weekNumber = weeks.findIndex((days) => days.includes(activeDay))
  const week = weeks[weekNumber] ?? []

  // These layout effects run before the screen is painted: a plan must not appear below another week's days.
  const reportWeek = useStableCallback(() => onWeekChange?.(week))
  const reportMonth = useStableCallback(() => onMonthYearChange?.(activeDay))
  const [firstDay] = week
  const month = firstOfMonth(activeDay)
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each week.
  useLayoutEffect(reportWeek, [firstDay, reportWeek])
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each month.
  useLayoutEffect(reportMonth, [month, reportMonth])

  const move = (steps: 1 | -1) =>
    slide(steps, () =>
      setActiveDay(mode === 'week' ? addDays(week[6] ?? '', steps * 7) : addMonths(month, steps)),
    )

  function select(day: string) {
    setSelectedDay(day)
    onSelectedChange?.(day)
  }

  /** If the week belongs to two months, the shown month stays the same. */
  function showWeek(index: number) {
    const days = weeks[index] ?? []
    setActiveDay(days.findLast((day) => monthOf(day) === monthOf(activeDay)) ?? activeDay)
  }

  return (
    <View style={styles.calendar}>
      <Header
        day={activeDay}
        weeks={mode === 'week' ? weeks.length : 0}
        {...{ weekNumber, style, move, showWeek }}
        showMonth={setActiveDay}
      />
      <View style={styles.row}>
        {calendarLeftRender?.()}
        <View style={styles.days}>
          <View style={[styles.row, styles.names]}>
            {week.map((day) => (
              <Text key={day} style={styles.name}>
                {weekdayName(day)}
              </Text>
            ))}
          </View>
          <Animated.View style={style}>
            {(mode === 'week' ? [week] : weeks).map((days) => (
              <View key={days[0]} style={styles.row}>
                {days.map((day) => (
                  <Day
                    key={day}
                    day={day}
                    isOutside={monthOf(day) !== monthOf(activeDay)}
                    isSelected={day === selectedDay}
                    onPress={select}
                  >
                    {dayCellRender?.(day, day === selectedDay)}
                  </Day>
                ))}
              </View>
            ))}
          </Animated.View>
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  calendar: { backgroundColor: theme.white },
  row: { flexDirection: 'row' },
  days: { flex: 1 },
  names: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: theme.line },
  name: {
    ...theme.text.small,
    flex: 1,
    paddingVertical: 4,
    color: theme.slate,
    textAlign: 'center',
  },
})
