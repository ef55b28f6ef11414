/*
 * Writes the nurse's weekly working times as one line of text, in the order of weekdays.
 */
import type { WorkConfig } from '@/services/plus/types'
import { isValidRange, weekdays, weekOf } from '../week'

/** The times at which the nurse takes orders: "周一 09:00-11:00；周二 08:00-10:00". */
export function formatFreeTime({ workTimeList }: WorkConfig): string {
  const week = weekOf(workTimeList)
  // A day without a valid range yields an empty array, which flatMap removes, so no stray
  // separator is left.
  const days = weekdays.flatMap(({ value, label }) => {
    const ranges = (week[value] ?? []).filter(isValidRange).map((range) => range.join('-'))
    return ranges.length ? `${label} ${ranges.join('、')}` : []
  })
  return days.join('；') || '暂无空闲时间'
}
