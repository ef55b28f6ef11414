import dayjs, { type Dayjs } from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'
import type { Columns, WheelPath } from './wheel'

dayjs.extend(customParseFormat)

/** Reads a date in the given format, or in another common one. */
export function readDate(value: unknown, format: string): Dayjs | undefined {
  if (!value) return undefined
  const exact = dayjs(String(value), format, true)
  const isTime = /^\d?\d:\d\d/.test(String(value))
  const usual = isTime ? `${dayjs().format('YYYY/MM/DD')} ${value}` : (value as string | Date)
  const date = exact.isValid() ? exact : dayjs(usual)
  return date.isValid() ? date : undefined
}

const UNITS = [
  { label: '年', least: 1900, most: 2100 },
  { label: '月', least: 1, most: 12 },
  { label: '日', least: 1, most: 31 },
  { label: '时', least: 0, most: 23 },
  { label: '分', least: 0, most: 59 },
]

/** The first unit that each type of picker asks for, and the one after its last. */
const ASKED = { date: [0, 3], time: [3, 5], datetime: [0, 5] } as const
export type DateType = keyof typeof ASKED

const partsOf = (date: Dayjs) => [
  date.year(),
  date.month() + 1,
  date.date(),
  date.hour(),
  date.minute(),
]

/**
 * Moves year, month, day, hour and minute into the bounds, one after the other. A bound limits a unit only if
 * all units before it are the same as in the bound: the minimum 20 May excludes no day in June.
 */
function clamp(wanted: readonly number[], min?: Dayjs, max?: Dayjs) {
  const parts: { value: number; low: number; high: number }[] = []
  for (const [index, { least, most }] of UNITS.entries()) {
    const clamped = parts.map(({ value }) => value)
    const boundOf = (date: Dayjs | undefined, otherwise: number) => {
      const bound = date ? partsOf(date) : []
      return clamped.every((value, place) => value === bound[place])
        ? (bound[index] ?? otherwise)
        : otherwise
    }
    const [year = 0, month = 0] = clamped
    const last = index === 2 ? new Date(year, month, 0).getDate() : most
    const low = boundOf(min, least)
    const high = Math.max(low, Math.min(last, boundOf(max, last)))
    const value = Math.min(high, Math.max(low, wanted[index] ?? low))
    parts.push({ value, low, high })
  }
  return parts
}

/** A wheel over the dates between two bounds, starting as near as possible to `start`. */
export function dateWheel(type: DateType, start: Dayjs, min?: Dayjs, max?: Dayjs) {
  const [from, to] = ASKED[type]
  const known = partsOf(start)
  const clampAt = (path: WheelPath) =>
    clamp([...known.slice(0, from), ...path.map(Number), ...known.slice(to)], min, max)

  const columns: Columns = (path) =>
    clampAt(path)
      .map(({ value, low, high }, index) => ({
        key: String(index),
        label: UNITS[index]?.label ?? '',
        options: Array.from({ length: high - low + 1 }, (_, row) => ({
          label: String(low + row).padStart(2, '0'),
          value: low + row,
        })),
        index: value - low,
      }))
      .slice(from, to)

  function dateAt(path: WheelPath): Dayjs {
    const parts = clampAt(path).map(({ value }) => value)
    return dayjs(`${parts.slice(0, 3).join('/')} ${parts.slice(3).join(':')}`)
  }

  return { columns, path: known.slice(from, to), dateAt }
}
