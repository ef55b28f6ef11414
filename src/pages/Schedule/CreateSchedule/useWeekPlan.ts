import { useRef, useState } from 'react'
import { useRecord } from '@/hooks/useRecord'
import { useStableCallback } from '@/hooks/useStableCallback'
import { getSetDetail } from '@/services/schedule/department'
import { useDispatch, useSelector } from '@/store'
import { pause } from '@/utils/pause'
import {
  type Changes,
  daysOf,
  type Week,
  weeksOf,
  withChanges,
  withKnown,
  withMore,
} from '../week/layOut'
import { readWeek } from '../week/requests'
import { useSaving } from './useSaving'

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
    async (shown?: Week): Promise<Week> => {
      // Under the days of another cycle the plan would be saved as one of its own.
      const settings = firstDay ? undefined : dispatch(getSetDetail())
      const [stored] = await Promise.all([dispatch(readWeek(days)), settings])
      return withKnown(stored, shown?.rows)
    },
    '全科排班加载失败',
  )

  /** Also those of other weeks, as long as they aren't saved. */
  const latest = useRef<Changes>({})
  const [changes, setChanges] = useState<Changes>({})
  const rows = withChanges(week?.rows ?? [], changes, days)

  function keep(next: Changes) {
    latest.current = next
    setChanges(next)
  }

  /** She may have gone on to another week. */
  const show = useStableCallback((saved: Week, savedDays: string[]) => {
    if (savedDays[0] === days[0]) replace(withKnown(saved, week?.rows))
  })

  const { save, saveDraft, allSaved, isSaving } = useSaving({ latest, keep, show })

  /** Without `isSaved` the changes wait for the next save. */
  function change(changed: Changes, { isSaved = true } = {}) {
    keep(withMore(latest.current, changed))
    if (isSaved) saveDraft(days)
  }

  /** Shows the week to everybody as she sees it, with what she has changed in this moment. */
  const publish = () => save(days, { seen: withChanges(week?.rows ?? [], latest.current, days) })

  function retry() {
    for (const unsaved of weeksOf(latest.current, firstDay)) saveDraft(unsaved)
  }

  /** Whether all is saved by now, also what is not drawn yet. */
  const isSettled = () => !daysOf(latest.current).length

  /** Waits for what is on its way, but not for long. Answers whether all is saved. */
  async function settle(): Promise<boolean> {
    await Promise.race([allSaved(), pause(2000)])
    return isSettled()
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
    isSettled,
    settle,
    hasChanges,
    /** They wait for nothing but her. */
    isUnsaved: hasChanges && !isSaving,
  }
}
