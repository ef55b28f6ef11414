import dayjs from 'dayjs'

/*
 * Days are texts, "2024/06/10", and stay the same day wherever a device thinks it is. What is read may
 * have other signs between its numbers and a time behind them, as servers write it.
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

/** The day that a text begins with; nothing for one that names none. */
export const asDay = (text?: string) => dayAt(timeOf(text))

/** The same with hyphens, as some requests want it. */
export const withHyphens = (text?: string) => asDay(text).replaceAll('/', '-')

export const addDays = (day: string, count: number) => dayAt(timeOf(day) + count * DAY)

export const daysBetween = (from: string, to: string) => (timeOf(to) - timeOf(from)) / DAY

/** From 0, Sunday, to 6. */
export const weekdayOf = (day: string) => new Date(timeOf(day)).getUTCDay()

/** From 1 to 12. */
export const monthOf = (day: string) => partsOf(day)[1] ?? 0

export const firstOfMonth = (day: string) => `${day.slice(0, 8)}01`

/** The same day of a month that lies so far ahead, or its last one, if it is shorter. */
export function addMonths(day: string, count: number): string {
  const [year = 0, month = 0, date = 0] = partsOf(day)
  const last = new Date(Date.UTC(year, month + count, 0))
  return dayAt(last.setUTCDate(Math.min(date, last.getUTCDate())))
}

export const lastOfMonth = (day: string) => addDays(addMonths(firstOfMonth(day), 1), -1)
