/*
 * Draws one day of the calendar as a radio button, with its number and whatever the caller puts
 * below it. It keeps no state: the parent decides what is selected and gets the day back on a
 * press.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text } from 'react-native'
import { monthOf, today, weekdayOf } from '@/utils/days'
import { Touch } from '../Touch'
import { theme } from '../theme'

type DayProps = {
  /**
   * Written as "2024/06/05"; the slicing and the comparison with today rely on this form.
   */
  day: string
  /** The day belongs to the month before or after the one that is shown. */
  isOutside: boolean
  isSelected: boolean
  onPress: (day: string) => void
  children: ReactNode
}

/**
 * Later styles win: a weekend's red replaces today's colour, grey replaces both outside the month,
 * and white replaces everything on the selected day. `% 6 === 0` matches Sunday (0) and Saturday
 * (6).
 */
export function Day({ day, isOutside, isSelected, onPress, children }: DayProps) {
  // "2024/06/05" gives "05", and as a number 5.
  const date = Number(day.slice(8))
  const isToday = day === today()
  return (
    <Touch
      isCell
      role="radio"
      aria-checked={isSelected}
      style={[
        styles.day,
        !!children && styles.marked,
        isToday && styles.today,
        isSelected && styles.selected,
      ]}
      onPress={() => onPress(day)}
    >
      <Text
        aria-label={`${monthOf(day)}月${date}日`}
        style={[
          styles.number,
          isToday && styles.todayNumber,
          weekdayOf(day) % 6 === 0 && styles.weekend,
          isOutside && styles.outside,
          isSelected && styles.selectedNumber,
        ]}
      >
        {date}
      </Text>
      {children}
    </Touch>
  )
}

const styles = StyleSheet.create({
  day: { flex: 1, minHeight: 36, alignItems: 'center', paddingTop: 2, borderRadius: 8 },
  marked: { aspectRatio: 1 },
  today: { backgroundColor: '#00cbcb1a' },
  selected: { backgroundColor: theme.primaryColor },
  number: { ...theme.text.normal, color: theme.black },
  todayNumber: { color: theme.primaryColor },
  weekend: { color: '#EE5547' },
  outside: { color: theme.grey },
  selectedNumber: { color: theme.white, fontWeight: 'bold' },
})
