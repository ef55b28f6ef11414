import { daysBetween } from '@/utils/days'

/** The first and the last day count, too. */
export function leaveDays(start: string, end: string): string | undefined {
  const days = daysBetween(start, end) + 1
  return days ? `${days}天` : undefined
}
