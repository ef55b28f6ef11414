import type { DayEntry } from '@/services/schedule/weeks'

/** What a nurse does on one day: two entries at most. */
export type Cell = DayEntry[]

const NOTE = 3
const isNote = ({ mode }: DayEntry) => mode === NOTE

export const noteOf = (cell: Cell) => cell.find(isNote)

/** Picking a shift again removes it. In a full cell, a new shift replaces the second entry. */
export function withShift(cell: Cell, shift: DayEntry): Cell {
  const others = cell.filter(({ id }) => String(id) !== String(shift.id))
  if (others.length < cell.length) return others
  const [first] = cell
  if (!first) return [shift]
  return isNote(first) ? [shift, first] : [first, shift]
}

/** Whether the cell has a note, or room to add one. Only a note can get a colour. */
export const hasRoomForNote = (cell: Cell) => !!noteOf(cell) || cell.length === 1

/** Changes the note of a cell, or adds one after the first shift. A second shift is replaced. */
export function withNote(cell: Cell, change: Pick<Partial<DayEntry>, 'name' | 'color'>): Cell {
  const old = noteOf(cell)
  const note = { name: '', color: '#000000', ...old, ...change, mode: NOTE }
  return old ? cell.map((entry) => (entry === old ? note : entry)) : [...cell.slice(0, 1), note]
}
