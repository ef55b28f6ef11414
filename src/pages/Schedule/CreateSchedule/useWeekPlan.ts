import { useRef, useState } from 'react'
import { getWeekDays } from '@/components/Calendar/weeks'
import { showFailure } from '@/components/Toast/toasts'
import { useRecord } from '@/hooks/useRecord'
import { useStable } from '@/hooks/useStable'
import { useDispatch, useSelector } from '@/store'
import { inTurns } from '@/utils/inTurns'
import { pause } from '@/utils/pause'
import {
  type Changes,
  changesOn,
  daysOf,
  isSame,
  type Week,
  withChanges,
  withKnown,
  without,
} from '../week/layOut'
import { readWeek, writeWeek } from '../week/requests'

/**
 * The plan of the week that is shown: as the server has it and, apart from that, the cells that she
 * has changed. Each save puts only those into the week that it finds, since colleagues work on it, too.
 */
export function useWeekPlan(days: string[]) {
  const dispatch = useDispatch()
  const firstDay = useSelector(({ schedule }) => schedule.scheduleSetDetail.firstDayOfCycle)
  const {
    record: week,
    change: replace,
    ...loading
  } = useRecord<Week>(
    days[0],
    async (): Promise<Week> => withKnown(await dispatch(readWeek(days)), week?.rows),
    '全科排班加载失败',
  )

  /** Also those of other weeks, as long as they aren't saved. */
  const latest = useRef<Changes>({})
  const [changes, setChanges] = useState<Changes>({})
  const [waiting, setWaiting] = useState(0)
  const [inTurn] = useState(inTurns)
  const rows = withChanges(week?.rows ?? [], changes, days)

  function keep(next: Changes) {
    latest.current = next
    setChanges(next)
  }

  /** She may have gone on to another week. */
  const show = useStable((saved: Week, savedDays: string[]) => {
    if (savedDays[0] === days[0]) replace(withKnown(saved, week?.rows))
  })

  /**
   * One save at a time: what she changes meanwhile goes with the next one. With what she has `seen`
   * the week is published, if it still looks like that.
   */
  async function save(savedDays: string[], { seen }: { seen?: Week['rows'] } = {}) {
    setWaiting((count) => count + 1)
    try {
      await inTurn(async () => {
        // What she has picked is drawn first, and a quick hand needs fewer saves.
        if (!seen) await pause(100)
        const sent = changesOn(savedDays, latest.current)
        if (!seen && !daysOf(sent).length) return
        const stored = await dispatch(readWeek(savedDays))
        if (!stored.rows.length) throw { msg: '排班暂时无法读取，请稍后重试' }
        const planned = withChanges(stored.rows, sent, savedDays)
        if (seen && !isSame(planned, seen)) {
          show(stored, savedDays)
          throw { msg: '排班有新的改动，请查看后再次发布' }
        }
        const hasNews = seen || !isSame(planned, stored.rows)
        const saved = { ...stored, rows: planned, postStatus: seen ? 'Y' : 'N' }
        show(hasNews ? await dispatch(writeWeek(saved, savedDays)) : stored, savedDays)
        keep(without(sent, latest.current))
      })
    } finally {
      setWaiting((count) => count - 1)
    }
  }

  const saveDraft = (savedDays: string[]) =>
    save(savedDays).catch((reason) => showFailure(reason, '发布失败'))

  /** Without `isSaved` the changes wait for the next save. */
  function change(changed: Changes, { isSaved = true } = {}) {
    const entries = Object.entries(changed).map(([userId, cells]) => [
      userId,
      { ...latest.current[userId], ...cells },
    ])
    keep({ ...latest.current, ...Object.fromEntries(entries) })
    if (isSaved) saveDraft(days)
  }

  function retry() {
    const weeks = new Map(
      daysOf(latest.current).map((day) => {
        const own = getWeekDays(firstDay, day)
        return [own[0], own]
      }),
    )
    for (const unsaved of weeks.values()) saveDraft(unsaved)
  }

  /** Waits for what is on its way, but not for long. Answers whether all is saved. */
  async function settle(): Promise<boolean> {
    await Promise.race([inTurn(async () => {}), pause(2000)])
    return !daysOf(latest.current).length
  }

  const hasChanges = daysOf(changes).length > 0
  return {
    ...{ week, rows, loading, change, save, show, retry, settle },
    hasChanges,
    /** They wait for nothing but her. */
    isUnsaved: hasChanges && !waiting,
  }
}
