import { type WeekRow, type WeekSchedule, weekRows } from '@/services/schedule/weeks'
import { asDay, daysBetween } from '@/utils/days'
import type { Cell } from './cells'

export type Row = Omit<WeekRow, 'types'> & { types: Cell[] }

/** A week as the server has it. Without an `id` it has no record of its own yet. */
export type Week = { id?: number; postStatus: string; rows: Row[] }

/** The cells that she has changed, by nurse and day. */
export type Changes = Record<string, Record<string, Cell>>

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

const filterCells = (
  changes: Changes,
  isKept: (cell: Cell, day: string, userId: string) => boolean,
) =>
  Object.fromEntries(
    Object.entries(changes).flatMap(([userId, cells]) => {
      const kept = Object.entries(cells).filter(([day, cell]) => isKept(cell, day, userId))
      return kept.length ? [[userId, Object.fromEntries(kept)]] : []
    }),
  )

/** Those of one week. */
export const changesOn = (days: string[], changes: Changes): Changes =>
  filterCells(changes, (_, day) => days.includes(day))

/** What is left once some have been saved: a cell may have been changed again meanwhile. */
export const without = (saved: Changes, changes: Changes): Changes =>
  filterCells(changes, (cell, day, userId) => saved[userId]?.[day] !== cell)

export const daysOf = (changes: Changes) => Object.values(changes).flatMap(Object.keys)

/** Whether both look the same to her. */
export const isSame = (rows: Row[], others: Row[]) => lookOf(rows) === lookOf(others)

/** Keeps the rows that look the same: they need not be drawn again. */
export const withKnown = (week: Week, known: Row[] = []): Week => ({
  ...week,
  rows: week.rows.map((row, place) => {
    const old = known[place]
    return old && isSame([old], [row]) ? old : row
  }),
})

const lookOf = (rows: Row[]) =>
  JSON.stringify(
    rows.map(({ userId, types }) => [
      userId,
      types.map((cell) => cell.map(({ id, name, color }) => [String(id), name, color])),
    ]),
  )
