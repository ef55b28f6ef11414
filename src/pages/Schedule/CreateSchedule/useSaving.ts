import { type RefObject, useState } from 'react'
import { showFailure } from '@/components/Toast/toasts'
import { useDispatch, useSelector } from '@/store'
import { createQueue } from '@/utils/createQueue'
import { pause } from '@/utils/pause'
import {
  type ByCell,
  type Changes,
  changesOn,
  daysOf,
  looksSame,
  mergeCells,
  type Week,
  weeksOf,
  withChanges,
  withoutSaved,
} from '../week/layOut'
import { readWeek, writeWeek } from '../week/requests'
import { useSavedCells } from './useSavedCells'

type Plan = {
  unsaved: RefObject<Changes>
  setUnsaved: (changes: Changes) => void
  show: (week: Week, days: string[]) => void
}

/** Writes the user's changes into the weeks on the server, one save at a time. */
export function useSaving({ unsaved, setUnsaved, show }: Plan) {
  const dispatch = useDispatch()
  const firstDay = useSelector(({ schedule }) => schedule.scheduleSetDetail.firstDayOfCycle)
  const [waiting, setWaiting] = useState(0)
  const [inTurn] = useState(createQueue)
  const saved = useSavedCells()
  const waitForQueue = () => inTurn(async () => {})

  async function queue(task: () => Promise<void>) {
    setWaiting((count) => count + 1)
    await inTurn(task).finally(() => setWaiting((count) => count - 1))
  }

  async function read(days: string[]) {
    const stored = await dispatch(readWeek(days))
    if (!stored.rows.length) throw { msg: '排班暂时无法读取，请稍后重试' }
    return stored
  }

  /** Changes some cells of a week, and leaves the others as they are stored. */
  async function write(sent: Changes, stored: Week, days: string[], postStatus: 'Y' | 'N') {
    const rows = withChanges(stored.rows, sent, days)
    if (postStatus === 'Y' || !looksSame(rows, stored.rows)) {
      saved.remember(sent, stored.rows, days)
      show(await dispatch(writeWeek({ ...stored, rows, postStatus }, days)), days)
      saved.checkSoon(saveAgain)
    } else show(stored, days)
    setUnsaved(withoutSaved(sent, unsaved.current))
  }

  /** Saves the "lost" cells again, which a colleague has overwritten by accident. */
  async function saveAgain(cells: ByCell<unknown>) {
    for (const days of weeksOf(cells, firstDay)) {
      await queue(async () => {
        const stored = await read(days)
        const lost = saved.findLost(stored.rows, days)
        saved.countTry(lost)
        // If this save fails, the cells remain unsaved changes like any others.
        if (daysOf(lost).length) setUnsaved(mergeCells(lost, unsaved.current))
        await write(lost, stored, days, 'N')
      })
    }
  }

  /**
   * Saves the changes of one week. With `shownRows`, the rows that the user sees, it also publishes the week,
   * but only if the result looks the same as these rows.
   */
  async function save(days: string[], { shownRows }: { shownRows?: Week['rows'] } = {}) {
    if (shownRows) await saved.settle(waitForQueue)
    await queue(async () => {
      // Lets the new shift render first, and saves several quick changes together.
      if (!shownRows) await pause(100)
      const changed = changesOn(days, unsaved.current)
      if (!shownRows && !daysOf(changed).length) return
      const stored = await read(days)
      const sent = mergeCells(saved.findLost(stored.rows, days), changed)
      if (shownRows && !looksSame(withChanges(stored.rows, sent, days), shownRows)) {
        show(stored, days)
        throw { msg: '排班有新的改动，请查看后再次发布' }
      }
      await write(sent, stored, days, shownRows ? 'Y' : 'N')
    })
  }

  const saveDraft = (days: string[]) =>
    save(days).catch((reason) => showFailure(reason, '发布失败'))

  return { save, saveDraft, waitForQueue, isSaving: waiting > 0 }
}
