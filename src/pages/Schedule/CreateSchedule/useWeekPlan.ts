import { useRef, useState } from 'react'
import { useRecord } from '@/hooks/useRecord'
import { useStableCallback } from '@/hooks/useStableCallback'
import { getSetDetail } from '@/services/schedule/department'
import { useDispatch, useSelector } from '@/store'
import { pause } from '@/utils/pause'
import {
  type Changes,
  daysOf,
  mergeCells,
  reuseRows,
  type Week,
  weeksOf,
  withChanges,
} from '../week/layOut'
import { readWeek } from '../week/requests'
import { useSaving } from './useSaving'

/**
 * The plan of the shown week: the week from the server and, kept apart from it, the cells that the user has
 * changed. Colleagues may work on the same week, so each save reads it again and changes only these cells.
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
    async (shown?: Week): Promise<Week> => {
      // The settings say on which day a week begins. With a wrong first day, the plan would be saved as
      // another record.
      const settings = firstDay ? undefined : dispatch(getSetDetail())
      const [stored] = await Promise.all([dispatch(readWeek(days)), settings])
      return reuseRows(stored, shown?.rows)
    },
    '全科排班加载失败',
  )

  /** The unsaved changes of all weeks. Unlike `changes`, this is up to date before the next render. */
  const unsaved = useRef<Changes>({})
  const [changes, setChanges] = useState<Changes>({})
  const rows = withChanges(week?.rows ?? [], changes, days)

  function setUnsaved(next: Changes) {
    unsaved.current = next
    setChanges(next)
  }

  /** The user may have gone on to another week, which then stays on the screen. */
  const show = useStableCallback((saved: Week, savedDays: string[]) => {
    if (savedDays[0] === days[0]) replace(reuseRows(saved, week?.rows))
  })

  const { save, saveDraft, waitForQueue, isSaving } = useSaving({ unsaved, setUnsaved, show })

  /** Without `saveNow`, the changes wait for the next save. */
  function change(changed: Changes, { saveNow = true } = {}) {
    setUnsaved(mergeCells(unsaved.current, changed))
    if (saveNow) saveDraft(days)
  }

  /** Publishes the week as the user sees it, including changes that aren't rendered yet. */
  const publish = () =>
    save(days, { shownRows: withChanges(week?.rows ?? [], unsaved.current, days) })

  function retry() {
    for (const weekDays of weeksOf(unsaved.current, firstDay)) saveDraft(weekDays)
  }

  /** Also counts changes that aren't rendered yet. */
  const isAllSaved = () => !daysOf(unsaved.current).length

  /** Waits for the saves that have begun, at most two seconds. Resolves to whether everything is saved. */
  async function waitForSaves(): Promise<boolean> {
    await Promise.race([waitForQueue(), pause(2000)])
    return isAllSaved()
  }

  const hasChanges = daysOf(changes).length > 0
  return {
    week,
    rows,
    loading,
    change,
    publish,
    show,
    retry,
    isAllSaved,
    waitForSaves,
    hasChanges,
    /** Set if changes are left and no save is running: the user has to start one. */
    isUnsaved: hasChanges && !isSaving,
  }
}
