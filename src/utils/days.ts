import dayjs from 'dayjs'

/*
 * A day is a text such as "2024/06/10", so that it doesn't depend on the device's time zone. The functions
 * also read "2024-6-10 08:30:00", because the server sends days in several formats.
 */
const DAY = 86_400_000

const partsOf = (text = '') => (/^(\d{4})\D(\d\d?)\D(\d\d?)/.exec(text) ?? []).slice(1).map(Number)

function timeOf(text?: string): number {
  const [year = Number.NaN, month = 0, date] = partsOf(text)
  return Date.UTC(year, month - 1, date)
}

const dayAt = (time: number) =>
  Number.isNaN(time) ? '' : new Date(time).toISOString().slice(0, 10).replaceAll('-', '/')

export const today = () => dayjs().format('YYYY/MM/DD')

/** The day at the beginning of a text, or an empty text if there is none. */
export const asDay = (text?: string) => dayAt(timeOf(text))

/** Some requests need "2024-06-10". */
export const withHyphens = (text?: string) => asDay(text).replaceAll('/', '-')

export const addDays = (day: string, count: number) => dayAt(timeOf(day) + count * DAY)

export const daysBetween = (from: string, to: string) => (timeOf(to) - timeOf(from)) / DAY

/** 0 is Sunday, 6 is Saturday. */
export const weekdayOf = (day: string) => new Date(timeOf(day)).getUTCDay()

/** From 1 to 12. */
export const monthOf = (day: string) => partsOf(day)[1] ?? 0

export const firstOfMonth = (day: string) => `${asDay(day).slice(0, 8)}01`

/** Keeps the day of the month, or takes the last day if the new month is shorter. */
export function addMonths(day: string, count: number): string {
  const [year = 0, month = 0, date = 0] = partsOf(day)
  const last = new Date(Date.UTC(year, month + count, 0))
  return dayAt(last.setUTCDate(Math.min(date, last.getUTCDate())))
}

export const lastOfMonth = (day: string) => addDays(addMonths(firstOfMonth(day), 1), -1)
