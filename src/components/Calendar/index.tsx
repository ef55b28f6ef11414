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
  /** A whole month, or one of its weeks. */
  mode?: 'calendar' | 'week'
  /** Where a department's weeks begin, as its settings say it. */
  firstDayOfCycle?: string
  /** Drawn under the number of a day. */
  dayCellRender?: (day: string, isSelected: boolean) => ReactNode
  /** Drawn beside the days, as wide as the names beside a plan. */
  calendarLeftRender?: () => ReactNode
  onSelectedChange?: (day: string) => void
  /** Hears of each week that comes to be shown, however it got there. */
  onWeekChange?: (days: string[]) => void
  /** The same for months: one of its days. */
  onMonthYearChange?: (day: string) => void
}

/** The days of a department: each week is one of its cycles. */
export function Calendar({
  mode = 'calendar',
  firstDayOfCycle,
  dayCellRender,
  calendarLeftRender,
  onSelectedChange,
  onWeekChange,
  onMonthYearChange,
}: CalendarProps) {
  /** Its month and its week are shown. */
  const [activeDay, setActiveDay] = useState(today)
  const [selectedDay, setSelectedDay] = useState('')
  const { slide, style } = useSlide()
  const weeks = getMonthWeeks(firstDayOfCycle, activeDay)
  const weekNumber = weeks.findIndex((days) => days.includes(activeDay))
  const week = weeks[weekNumber] ?? []

  // Before anything is drawn: no plan below may stand under the days of another week.
  const tellWeek = useStableCallback(() => onWeekChange?.(week))
  const tellMonth = useStableCallback(() => onMonthYearChange?.(activeDay))
  const [firstDay] = week
  const month = firstOfMonth(activeDay)
  // biome-ignore lint/correctness/useExhaustiveDependencies: told for each week.
  useLayoutEffect(tellWeek, [firstDay, tellWeek])
  // biome-ignore lint/correctness/useExhaustiveDependencies: told for each month.
  useLayoutEffect(tellMonth, [month, tellMonth])

  const move = (steps: 1 | -1) =>
    slide(steps, () =>
      setActiveDay(mode === 'week' ? addDays(week[6] ?? '', steps * 7) : addMonths(month, steps)),
    )

  function select(day: string) {
    setSelectedDay(day)
    onSelectedChange?.(day)
  }

  /** A week that two months share stays with the one that it was chosen in. */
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
