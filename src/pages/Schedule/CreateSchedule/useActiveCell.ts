import { useRef, useState } from 'react'
import { useStableCallback } from '@/hooks/useStableCallback'
import type { ShiftType } from '@/services/schedule/shiftRecords'
import { type Cell, withNote, withShift } from '../week/cells'
import type { NoteField } from './NoteInput'
import type { useWeekPlan } from './useWeekPlan'

/** Where the next pick goes: to a nurse, and the first to the seventh day of the shown week. */
type Active = {
  userId: string
  day: number
  /** It began on an empty cell: each shift leads on to the next one. */
  isRun: boolean
}

/** What a pick changes, and where the next one goes. */
export function useActiveCell(
  { rows, change }: Pick<ReturnType<typeof useWeekPlan>, 'rows' | 'change'>,
  days: string[],
) {
  const [active, setActive] = useState<Active>()
  const lastFill = useRef(0)
  const noteField = useRef<NoteField>(null)
  const place = rows.findIndex(({ userId }) => userId === active?.userId)
  const cellAt = (day: number): Cell => rows[place]?.types[day] ?? []
  const cell = cellAt(active?.day ?? 0)

  /** Changes the active cell and those behind it. */
  function put(cells: Cell[]) {
    if (!active || place < 0) return
    const changed = cells.map((next, i) => [days[active.day + i], next])
    change({ [active.userId]: Object.fromEntries(changed) })
  }

  /** A note may be stored after its cell got a shift or was emptied, or after the week was left. */
  const latest = useStableCallback((userId: string, day: string) => {
    const row = rows.find((one) => one.userId === userId)
    return row?.types[days.indexOf(day)]
  })
  function setNote(note: Parameters<typeof withNote>[1]) {
    if (!active) return
    const noted = latest(active.userId, days[active.day] ?? '') ?? cell
    if (noted.length) put([withNote(noted, note)])
  }

  /** Stores a note that is still being typed: on phones its field keeps the keyboard, whatever she presses. */
  const storeNote = () => noteField.current?.store()

  function moveOnFrom(day: number) {
    const next = day < 6 ? rows[place] : rows[place + 1]
    setActive(active && next && { ...active, userId: next.userId, day: (day + 1) % 7 })
  }

  // These stay the same, so that a pick draws no buttons again.
  const pick = useStableCallback((shift: ShiftType) => {
    // Stored later, it would take the place of the shift.
    storeNote()
    put([withShift(cell, shift)])
    if (active?.isRun) moveOnFrom(active.day)
  })
  const empty = useStableCallback(() => put([[]]))
  const setColor = useStableCallback((color: string) => setNote({ color }))

  /** Gives her the shifts of a combination, one for each day that is left of the week. */
  function fill(types: ShiftType[]) {
    const isRepeated = Date.now() - lastFill.current < 300
    if (!active || !types.length || isRepeated) return
    lastFill.current = Date.now()
    const cells = types.slice(0, 7 - active.day).map((type) => [type])
    put(cells)
    moveOnFrom(active.day + cells.length - 1)
  }

  return {
    active,
    /** The nurse and the day. */
    name: `${active?.userId} ${days[active?.day ?? 0]}`,
    place,
    cell,
    pick,
    fill,
    select: (userId: string, day: number, isRun: boolean) => setActive({ userId, day, isRun }),
    empty,
    noteField,
    storeNote,
    setNote,
    setColor,
  }
}
