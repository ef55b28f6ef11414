import { type RefObject, useState } from 'react'
import { showFailure } from '@/components/Toast/toasts'
import { useDispatch, useSelector } from '@/store'
import { createQueue } from '@/utils/createQueue'
import { pause } from '@/utils/pause'
import {
  type Changes,
  changesOn,
  daysOf,
  isSame,
  type Week,
  weeksOf,
  withChanges,
  withMore,
  without,
} from '../week/layOut'
import { readWeek, writeWeek } from '../week/requests'
import { useSavedCells } from './useSavedCells'

type Plan = {
  /** The cells that she has changed, until they are saved. */
  latest: RefObject<Changes>
  keep: (changes: Changes) => void
  show: (week: Week, days: string[]) => void
}

/** Puts her changes into the weeks that the server has, one save at a time. */
export function useSaving({ latest, keep, show }: Plan) {
  const dispatch = useDispatch()
  const firstDay = useSelector(({ schedule }) => schedule.scheduleSetDetail.firstDayOfCycle)
  const [waiting, setWaiting] = useState(0)
  const [inTurn] = useState(createQueue)
  const allSaved = () => inTurn(async () => {})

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
    if (postStatus === 'Y' || !isSame(rows, stored.rows)) {
      saved.remember(sent, stored.rows, days)
      show(await dispatch(writeWeek({ ...stored, rows, postStatus }, days)), days)
      saved.lookSoon()
    } else show(stored, days)
    keep(without(sent, latest.current))
  }

  const saved = useSavedCells(async (cells) => {
    for (const days of weeksOf(cells, firstDay)) {
      await queue(async () => {
        const stored = await read(days)
        const lost = saved.findLost(stored.rows, days)
        saved.countTry(lost)
        // What doesn't get through waits for her like any other change.
        if (daysOf(lost).length) keep(withMore(lost, latest.current))
        await write(lost, stored, days, 'N')
      })
    }
  })

  /**
   * What she changes meanwhile goes with the next save. With what she has `seen` the week is published,
   * if it still looks like that once all that she has saved stands.
   */
  async function save(days: string[], { seen }: { seen?: Week['rows'] } = {}) {
    if (seen) await saved.settle(allSaved)
    await queue(async () => {
      // What she has picked is drawn first, and a quick hand needs fewer saves.
      if (!seen) await pause(100)
      const changed = changesOn(days, latest.current)
      if (!seen && !daysOf(changed).length) return
      const stored = await read(days)
      const sent = withMore(saved.findLost(stored.rows, days), changed)
      if (seen && !isSame(withChanges(stored.rows, sent, days), seen)) {
        show(stored, days)
        throw { msg: '排班有新的改动，请查看后再次发布' }
      }
      await write(sent, stored, days, seen ? 'Y' : 'N')
    })
  }

  const saveDraft = (days: string[]) =>
    save(days).catch((reason) => showFailure(reason, '发布失败'))

  return { save, saveDraft, allSaved, isSaving: waiting > 0 }
}
