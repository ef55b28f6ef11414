import { useRef, useState } from 'react'
import { session } from '@/api/session'
import { useLatestRequest } from '@/hooks/useLatestRequest'
import { useStableCallback } from '@/hooks/useStableCallback'
import { pause } from '@/utils/pause'
import type { Cell } from '../week/cells'
import { type ByCell, type Changes, lookOfCell, mapCells, type Row, withMore } from '../week/layOut'

type SavedCell = {
  cell: Cell
  /** How it looked before. */
  replaced: string[]
  savedAt: number
  /** How often it may be sent again: two who want different shifts must come to an end. */
  triesLeft: number
}

/** How long a colleague's save may be on its way, in milliseconds. */
const ON_ITS_WAY = 1000

/**
 * Remembers the cells that she has saved until they have been seen standing. The server takes only whole
 * weeks: a colleague who read one before her save and writes it afterwards puts back what stood there.
 * One to two seconds after the last save `look` reads the weeks again.
 */
export function useSavedCells(look: (cells: ByCell<unknown>) => Promise<unknown>) {
  const [person] = useState(() => session.person)
  const saved = useRef<ByCell<SavedCell>>({})
  const nextLook = useRef(Promise.resolve())
  const { begin } = useLatestRequest()
  const lookNow = useStableCallback(look)

  function remember(sent: Changes, before: Row[], days: string[]) {
    const cells = mapCells(sent, (cell, day, userId) => {
      const { replaced = [], triesLeft = 3 } = saved.current[userId]?.[day] ?? {}
      const look = lookOn(before, days, userId, day)
      return { cell, replaced: [...replaced, look], savedAt: Date.now(), triesLeft }
    })
    saved.current = withMore(saved.current, cells)
  }

  /** Those that have gone back in a week. What has stood for a while is anybody's to change. */
  function findLost(rows: Row[], days: string[]): Changes {
    const lost = mapCells(saved.current, ({ cell, replaced, triesLeft }, day, userId) => {
      const stored = lookOn(rows, days, userId, day)
      const hasGoneBack = stored !== lookOfCell(cell) && replaced.includes(stored)
      return days.includes(day) && hasGoneBack && triesLeft ? cell : undefined
    })
    saved.current = mapCells(saved.current, (one, day, userId) => {
      const isNew = Date.now() - one.savedAt < ON_ITS_WAY
      return isNew || lost[userId]?.[day] || !days.includes(day) ? one : undefined
    })
    return lost
  }

  /** They are sent again for their own sake, not along with others. */
  function countTry(lost: Changes) {
    saved.current = mapCells(saved.current, (one, day, userId) =>
      lost[userId]?.[day] ? { ...one, triesLeft: one.triesLeft - 1 } : one,
    )
  }

  /** At a moment of her own: a colleague may look after her cells, too. */
  function lookSoon() {
    const isLast = begin()
    nextLook.current = pause(ON_ITS_WAY * (1 + Math.random()))
      .then(async () => {
        if (isLast() && session.person === person) await lookNow(saved.current)
      })
      // It comes again with the next save.
      .catch(() => {})
  }

  /** Waits until no look is to follow what `saves` waits for. */
  async function settle(saves: () => Promise<unknown>) {
    let last: Promise<void>
    do {
      last = nextLook.current
      await last
      await saves()
    } while (last !== nextLook.current)
  }

  return { remember, findLost, countTry, lookSoon, settle }
}

const lookOn = (rows: Row[], days: string[], userId: string, day: string) =>
  lookOfCell(rows.find((row) => row.userId === userId)?.types[days.indexOf(day)] ?? [])
