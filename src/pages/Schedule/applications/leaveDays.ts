import { daysBetween } from '@/utils/days'

/** The first and the last day count, too. */
export const leaveDays = (start: string, end: string) => `${daysBetween(start, end) + 1}天`
