import { getWeekDays } from '@/components/Calendar/weeks'
import { type WeekRow, type WeekSchedule, weekRows } from '@/services/schedule/weeks'
import { asDay, daysBetween } from '@/utils/days'
import type { Cell } from './cells'

export type Row = Omit<WeekRow, 'types'> & { types: Cell[] }

/** A week as the server has it. Without an `id` it has no record of its own yet. */
export type Week = { id?: number; postStatus: string; rows: Row[] }

/** Something about single cells, by nurse and day. */
export type ByCell<Value> = Record<string, Record<string, Value>>

/** The cells that she has changed. */
export type Changes = ByCell<Cell>

/**
 * Lays a record out under the days that are shown. After the cycle has got a new first day it may
 * cover other days as well: then the shown week is still to get a record.
 */
export function layOut(record: WeekSchedule | undefined, days: string[]): Week {
  const [first = '', last = ''] = [days[0], days.at(-1)]
  const start = asDay(record?.startDate) || first
  const end = asDay(record?.endDate)
  const isOwn = !!end && first <= start && end <= last
  const offset = daysBetween(start, first)
  const rows = weekRows(record).map((row) => ({
    ...row,
    types: days.map((_, place) => row.types?.[offset + place] ?? []),
  }))
  return {
    id: isOwn ? record?.id : undefined,
    postStatus: isOwn ? (record?.postStatus ?? '') : '',
    rows,
  }
}

export const withChanges = (rows: Row[], changes: Changes, days: string[]): Row[] =>
  rows.map((row) => {
    const changed = changes[row.userId]
    if (!changed) return row
    return { ...row, types: row.types.map((cell, place) => changed[days[place] ?? ''] ?? cell) }
  })

/** Leaves out the cells for which `read` answers nothing. */
export const mapCells = <Value, Result>(
  cells: ByCell<Value>,
  read: (value: Value, day: string, userId: string) => Result | undefined,
): ByCell<Result> =>
  Object.fromEntries(
    Object.entries(cells).flatMap(([userId, own]) => {
      const results = Object.entries(own).map(([day, value]) => [day, read(value, day, userId)])
      const kept = results.filter(([, result]) => result !== undefined)
      return kept.length ? [[userId, Object.fromEntries(kept)]] : []
    }),
  )

/** Where both have a cell, the one of `more` counts. */
export const withMore = <Value>(cells: ByCell<Value>, more: ByCell<Value>): ByCell<Value> => ({
  ...cells,
  ...Object.fromEntries(
    Object.entries(more).map(([userId, own]) => [userId, { ...cells[userId], ...own }]),
  ),
})

/** Those of one week. */
export const changesOn = (days: string[], changes: Changes): Changes =>
  mapCells(changes, (cell, day) => (days.includes(day) ? cell : undefined))

/** What is left once some have been saved: a cell may have been changed again meanwhile. */
export const without = (saved: Changes, changes: Changes): Changes =>
  mapCells(changes, (cell, day, userId) => (saved[userId]?.[day] === cell ? undefined : cell))

export const daysOf = (cells: ByCell<unknown>) => Object.values(cells).flatMap(Object.keys)

/** The weeks in which some cells lie, each with its seven days. */
export function weeksOf(cells: ByCell<unknown>, firstDayOfCycle?: string): string[][] {
  const weeks = daysOf(cells).map((day) => getWeekDays(firstDayOfCycle, day))
  return [...new Map(weeks.map((days) => [days[0], days])).values()]
}

/** Whether both look the same to her. */
export const isSame = (rows: Row[], others: Row[]) => lookOf(rows) === lookOf(others)

/** Keeps the rows and cells that look the same: they need not be drawn again. */
export const withKnown = (week: Week, known: Row[] = []): Week => ({
  ...week,
  rows: week.rows.map((row, place) => {
    const old = known[place]
    if (old?.userId !== row.userId) return row
    if (isSame([old], [row])) return old
    const types = row.types.map((cell, day) => {
      const seen = old.types[day] ?? []
      return lookOfCell(seen) === lookOfCell(cell) ? seen : cell
    })
    return { ...row, types }
  }),
})

const lookOf = (rows: Row[]) =>
  JSON.stringify(rows.map(({ userId, types }) => [userId, types.map(lookOfCell)]))

export const lookOfCell = (cell: Cell) =>
  JSON.stringify(cell.map(({ id, name, color }) => [String(id), name, color]))
