import { getJsonParse } from '@/utils/json'

export type TimeRange = [start: string, end: string]

/** The ranges of each day, as they are stored: some have no start or end yet. */
export type Week = { [weekday in string]?: TimeRange[] }

export const weekdays = [
  { value: 'Monday', label: '周一' },
  { value: 'Tuesday', label: '周二' },
  { value: 'Wednesday', label: '周三' },
  { value: 'Thursday', label: '周四' },
  { value: 'Friday', label: '周五' },
  { value: 'Saturday', label: '周六' },
  { value: 'Sunday', label: '周日' },
]

/** Whether a range has both ends, in their order. */
export const isRange = ([start, end]: TimeRange) => !!start && !!end && start < end

/** The week of a stored value: a list with one week in it, the week alone, or either one's JSON text. */
export function weekOf(stored: unknown): Week {
  const value = typeof stored === 'string' ? getJsonParse(stored) : stored
  const week: unknown = Array.isArray(value) ? value[0] : value
  if (typeof week !== 'object' || week === null) return {}
  return Object.fromEntries(Object.entries(week).filter(([, ranges]) => Array.isArray(ranges)))
}
