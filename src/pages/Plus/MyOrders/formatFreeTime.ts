import type { WorkConfig } from '@/services/plus/types'
import { isRange, weekdays, weekOf } from '../week'

/** When she can take orders: "周一 09:00-11:00；周二 08:00-10:00". */
export function formatFreeTime({ workTimeList }: WorkConfig): string {
  const week = weekOf(workTimeList)
  const days = weekdays.flatMap(({ value, label }) => {
    const ranges = (week[value] ?? []).filter(isRange).map((range) => range.join('-'))
    return ranges.length ? `${label} ${ranges.join('、')}` : []
  })
  return days.join('；') || '暂无空闲时间'
}
