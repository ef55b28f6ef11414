import { useRef, useState } from 'react'
import { useStableCallback } from '@/hooks/useStableCallback'
import type { ShiftType } from '@/services/schedule/shiftRecords'
import { type Cell, withNote, withShift } from '../week/cells'
import type { NoteField } from './NoteInput'
import type { useWeekPlan } from './useWeekPlan'

/** The cell that the next pick fills. */
type Active = {
  userId: string
  /** From 0, the first day of the shown week. */
  day: number
  /** Set if the selected cell was empty: then each pick moves on to the next cell. */
  movesOn: boolean
}

/** Remembers the active cell, and changes it and the cells after it. */
export function useActiveCell(
  { rows, change }: Pick<ReturnType<typeof useWeekPlan>, 'rows' | 'change'>,
  days: string[],
) {
  const [active, setActive] = useState<Active>()
  const lastFill = useRef(0)
  const noteField = useRef<NoteField>(null)
  const rowIndex = rows.findIndex(({ userId }) => userId === active?.userId)
  const cellAt = (day: number): Cell => rows[rowIndex]?.types[day] ?? []
  const cell = cellAt(active?.day ?? 0)

  /** Writes `cells` into the active cell and the days after it. */
  function put(cells: Cell[]) {
    if (!active || rowIndex < 0) return
    const changed = cells.map((next, i) => [days[active.day + i], next])
    change({ [active.userId]: Object.fromEntries(changed) })
  }

  /**
   * When a note is stored, its cell may have got a shift or been emptied already. Returns the cell as it is
   * now, or undefined if another week is shown.
   */
  const findCell = useStableCallback((userId: string, day: string) => {
    const row = rows.find((one) => one.userId === userId)
    return row?.types[days.indexOf(day)]
  })
  function setNote(note: Parameters<typeof withNote>[1]) {
    if (!active) return
    const current = findCell(active.userId, days[active.day] ?? '') ?? cell
    if (current.length) put([withNote(current, note)])
  }

  /** Needed on phones: there, the note's field stays focused when the user presses something else. */
  const storeNote = () => noteField.current?.store()

  function moveOnFrom(day: number) {
    const next = day < 6 ? rows[rowIndex] : rows[rowIndex + 1]
    setActive(active && next && { ...active, userId: next.userId, day: (day + 1) % 7 })
  }

  // These functions stay the same, so that a pick doesn't re-render the buttons.
  const pick = useStableCallback((shift: ShiftType) => {
    // Must run first: a note that is stored after the shift replaces the shift.
    storeNote()
    put([withShift(cell, shift)])
    if (active?.movesOn) moveOnFrom(active.day)
  })
  const empty = useStableCallback(() => put([[]]))
  const setColor = useStableCallback((color: string) => setNote({ color }))

  /** Fills the rest of the nurse's week with the shifts of a combination, one for each day. */
  function fill(types: ShiftType[]) {
    // The second tap of a double tap is ignored: the first one has already moved on to another cell.
    const isDoubleTap = Date.now() - lastFill.current < 300
    if (!active || !types.length || isDoubleTap) return
    lastFill.current = Date.now()
    const cells = types.slice(0, 7 - active.day).map((type) => [type])
    put(cells)
    moveOnFrom(active.day + cells.length - 1)
  }

  return {
    active,
    cellKey: `${active?.userId} ${days[active?.day ?? 0]}`,
    rowIndex,
    cell,
    pick,
    fill,
    select: (userId: string, day: number, movesOn: boolean) => setActive({ userId, day, movesOn }),
    empty,
    noteField,
    storeNote,
    setNote,
    setColor,
  }
}
