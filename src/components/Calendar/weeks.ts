import {
  addDays,
  daysBetween,
  firstOfMonth,
  lastOfMonth,
  monthOf,
  today,
  weekdayOf,
} from '@/utils/days'

const WEEKDAYS = ['周天', '周一', '周二', '周三', '周四', '周五', '周六']

/**
 * Weeks begin on the weekday on which the department's cycle begins. If the cycle begins on a day of the
 * month, such as "1日", they begin on Monday.
 */
function startOfWeek(firstDayOfCycle = '', day: string): string {
  const first = WEEKDAYS.indexOf(firstDayOfCycle)
  return addDays(day, -((weekdayOf(day) - (first < 0 ? 1 : first) + 7) % 7))
}

const daysFrom = (start: string, count = 7) =>
  Array.from({ length: count }, (_, i) => addDays(start, i))

export const getWeekDays = (firstDayOfCycle?: string, day = today()) =>
  daysFrom(startOfWeek(firstDayOfCycle, day))

/** Returns all weeks with days of the month to which `day` belongs. */
export function getMonthWeeks(firstDayOfCycle: string | undefined, day: string): string[][] {
  const start = startOfWeek(firstDayOfCycle, firstOfMonth(day))
  const count = Math.floor(daysBetween(start, lastOfMonth(day)) / 7) + 1
  return daysFrom(start, count).map((_, week) => daysFrom(addDays(start, week * 7)))
}

/** A single character, for a narrow column. */
export const weekdayName = (day: string) => '日一二三四五六'.charAt(weekdayOf(day))

/** The months to choose from, by year, with values such as "2024-06". `shownYear` is always included. */
export function getMonthOptions(shownYear?: number) {
  const year = Number(today().slice(0, 4))
  const first = Math.min(year - 2, shownYear ?? year)
  const last = Math.max(year + 1, shownYear ?? year)
  const years = Array.from({ length: last - first + 1 }, (_, i) => first + i)
  const months = Array.from({ length: 12 }, (_, i) => i + 1)
  return years.map((value) => ({
    label: `${value}年`,
    value,
    children: months.map((month) => ({
      label: `${month}月`,
      value: `${value}-${String(month).padStart(2, '0')}`,
    })),
  }))
}

export const monthName = (day: string) => `${day.slice(0, 4)}年${monthOf(day)}月`
