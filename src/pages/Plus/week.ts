import { getJsonParse } from '@/utils/json'

export type TimeRange = [start: string, end: string]

/** The time ranges of each day. The start or end of a range may still be empty. */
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

export const isValidRange = ([start, end]: TimeRange) => !!start && !!end && start < end

/** Reads a stored week: a list with one week, the week alone, or the JSON text of either. */
export function weekOf(stored: unknown): Week {
  const value = typeof stored === 'string' ? getJsonParse(stored) : stored
  const week: unknown = Array.isArray(value) ? value[0] : value
  if (typeof week !== 'object' || week === null) return {}
  return Object.fromEntries(Object.entries(week).filter(([, ranges]) => Array.isArray(ranges)))
}
