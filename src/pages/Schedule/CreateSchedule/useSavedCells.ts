import { useRef, useState } from 'react'
import { session } from '@/api/session'
import { useLatestRequest } from '@/hooks/useLatestRequest'
import { pause } from '@/utils/pause'
import type { Cell } from '../week/cells'
import {
  type ByCell,
  type Changes,
  lookOfCell,
  mapCells,
  mergeCells,
  type Row,
} from '../week/layOut'

type SavedCell = {
  cell: Cell
  /** How the cell looked before each save. */
  replaced: string[]
  savedAt: number
  /** How often it may be sent again. Two users who want different shifts would otherwise never stop. */
  triesLeft: number
}

/** How long a colleague's save may take, in milliseconds. */
const LONGEST_SAVE = 1000

/**
 * Finds saved cells that a colleague has overwritten by accident. The server stores only whole weeks: a
 * colleague who loads a week before the user's save, and saves it afterwards, puts the old cells back.
 * So the saved cells are remembered, and their weeks are read again one to two seconds after the last save.
 */
export function useSavedCells() {
  const [person] = useState(() => session.person)
  const saved = useRef<ByCell<SavedCell>>({})
  const nextCheck = useRef(Promise.resolve())
  const { begin } = useLatestRequest()

  function remember(sent: Changes, before: Row[], days: string[]) {
    const cells = mapCells(sent, (cell, day, userId) => {
      const { replaced = [], triesLeft = 3 } = saved.current[userId]?.[day] ?? {}
      const look = findLook(before, days, userId, day)
      return { cell, replaced: [...replaced, look], savedAt: Date.now(), triesLeft }
    })
    saved.current = mergeCells(saved.current, cells)
  }

  /**
   * Returns the cells of a week that show an old value again. The week's other cells are forgotten if they
   * were saved more than a second ago: a colleague who changes them later does so on purpose.
   */
  function findLost(rows: Row[], days: string[]): Changes {
    const lost = mapCells(saved.current, ({ cell, replaced, triesLeft }, day, userId) => {
      const stored = findLook(rows, days, userId, day)
      const hasGoneBack = stored !== lookOfCell(cell) && replaced.includes(stored)
      return days.includes(day) && hasGoneBack && triesLeft ? cell : undefined
    })
    saved.current = mapCells(saved.current, (one, day, userId) => {
      const isNew = Date.now() - one.savedAt < LONGEST_SAVE
      return isNew || lost[userId]?.[day] || !days.includes(day) ? one : undefined
    })
    return lost
  }

  /** Only called by a check. Lost cells that are sent again along with new changes don't use up a try. */
  function countTry(lost: Changes) {
    saved.current = mapCells(saved.current, (one, day, userId) =>
      lost[userId]?.[day] ? { ...one, triesLeft: one.triesLeft - 1 } : one,
    )
  }

  /** The delay is random, because a colleague's device may check its own cells at the same time. */
  function checkSoon(check: (cells: ByCell<unknown>) => Promise<unknown>) {
    const isLast = begin()
    nextCheck.current = pause(LONGEST_SAVE * (1 + Math.random()))
      .then(async () => {
        if (isLast() && session.person === person) await check(saved.current)
      })
      // The next save starts another check.
      .catch(() => {})
  }

  /** Waits until no check and no save is left. `waitForQueue` waits for the saves that have begun. */
  async function settle(waitForQueue: () => Promise<unknown>) {
    let last: Promise<void>
    do {
      last = nextCheck.current
      await last
      await waitForQueue()
    } while (last !== nextCheck.current)
  }

  return { remember, findLost, countTry, checkSoon, settle }
}

const findLook = (rows: Row[], days: string[], userId: string, day: string) =>
  lookOfCell(rows.find((row) => row.userId === userId)?.types[days.indexOf(day)] ?? [])
