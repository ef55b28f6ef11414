import { getWeekDays } from '@/components/Calendar/weeks'
import { type WeekRow, type WeekSchedule, weekRows } from '@/services/schedule/weeks'
import { asDay, daysBetween } from '@/utils/days'
import type { Cell } from './cells'

export type Row = Omit<WeekRow, 'types'> & { types: Cell[] }

/** A week as the server has it. Without an `id`, the server has no record for it yet. */
export type Week = { id?: number; postStatus: string; rows: Row[] }

/** Values for single cells, by `userId` and day. */
export type ByCell<Value> = Record<string, Record<string, Value>>

export type Changes = ByCell<Cell>

/**
 * Puts the entries of a record under the days that are shown. If the department has changed the first day
 * of its cycle, the record may cover other days, too. Then the result has no `id`, and the shown week gets
 * a record of its own when it is saved.
 */
export function layOut(record: WeekSchedule | undefined, days: string[]): Week {
  const [first = '', last = ''] = [days[0], days.at(-1)]
  const start = asDay(record?.startDate) || first
  const end = asDay(record?.endDate)
  const isWithinDays = !!end && first <= start && end <= last
  const offset = daysBetween(start, first)
  const rows = weekRows(record).map((row) => ({
    ...row,
    types: days.map((_, place) => row.types?.[offset + place] ?? []),
  }))
  return {
    id: isWithinDays ? record?.id : undefined,
    postStatus: isWithinDays ? (record?.postStatus ?? '') : '',
    rows,
  }
}

export const withChanges = (rows: Row[], changes: Changes, days: string[]): Row[] =>
  rows.map((row) => {
    const changed = changes[row.userId]
    if (!changed) return row
    return { ...row, types: row.types.map((cell, place) => changed[days[place] ?? ''] ?? cell) }
  })

/** Leaves out the cells for which `read` returns undefined. */
export const mapCells = <Value, Result>(
  cells: ByCell<Value>,
  read: (value: Value, day: string, userId: string) => Result | undefined,
): ByCell<Result> =>
  Object.fromEntries(
    Object.entries(cells).flatMap(([userId, byDay]) => {
      const results = Object.entries(byDay).map(([day, value]) => [day, read(value, day, userId)])
      const kept = results.filter(([, result]) => result !== undefined)
      return kept.length ? [[userId, Object.fromEntries(kept)]] : []
    }),
  )

/** If both have a cell, the one of `newer` is used. */
export const mergeCells = <Value>(cells: ByCell<Value>, newer: ByCell<Value>): ByCell<Value> => ({
  ...cells,
  ...Object.fromEntries(
    Object.entries(newer).map(([userId, byDay]) => [userId, { ...cells[userId], ...byDay }]),
  ),
})

export const changesOn = (days: string[], changes: Changes): Changes =>
  mapCells(changes, (cell, day) => (days.includes(day) ? cell : undefined))

/** The changes that are left after a save. A cell that was changed again during the save is kept. */
export const withoutSaved = (saved: Changes, changes: Changes): Changes =>
  mapCells(changes, (cell, day, userId) => (saved[userId]?.[day] === cell ? undefined : cell))

export const daysOf = (cells: ByCell<unknown>) => Object.values(cells).flatMap(Object.keys)

/** The weeks that contain the cells, each as a list of its seven days. */
export function weeksOf(cells: ByCell<unknown>, firstDayOfCycle?: string): string[][] {
  const weeks = daysOf(cells).map((day) => getWeekDays(firstDayOfCycle, day))
  return [...new Map(weeks.map((days) => [days[0], days])).values()]
}

export const looksSame = (rows: Row[], others: Row[]) => lookOf(rows) === lookOf(others)

/** Keeps the `known` rows and cells that look the same, so that they aren't rendered again. */
export const reuseRows = (week: Week, known: Row[] = []): Week => ({
  ...week,
  rows: week.rows.map((row, place) => {
    const old = known[place]
    if (old?.userId !== row.userId) return row
    if (looksSame([old], [row])) return old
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
