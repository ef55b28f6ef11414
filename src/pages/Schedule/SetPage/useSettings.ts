/*
 * Combines the settings kept in the store with a request that loads them, and offers two ways to
 * save a change: `save`, and `saveAndLeave` for a page that closes afterwards.
 */
import { useDialog } from '@/components/Modal/dialog'
import { useRecord } from '@/hooks/useRecord'
import { useSubmit } from '@/hooks/useSubmit'
import { changeSettings, getSetDetail, type ScheduleSettings } from '@/services/schedule/department'
import { useDispatch, useSelector } from '@/store'

/** The department's settings, undefined until they are loaded, and functions that change some of them. */
export function useSettings() {
  const dispatch = useDispatch()
  const { showAlert } = useDialog()
  const stored = useSelector(({ schedule }) => schedule.scheduleSetDetail)
  const { record, ...loading } = useRecord(
    'settings',
    async () => ({ ...(await dispatch(getSetDetail())) }),
    '排班设置加载失败',
  )
  // Settings already in the store count as known, so they are returned even while the request runs
  // or after it has failed. An empty stored object means not loaded.
  const isKnown = !!record || Object.keys(stored).length > 0
  const { submit, isBusy } = useSubmit(
    (changed: ScheduleSettings) => dispatch(changeSettings(changed)),
    '保存失败',
  )

  async function saveAndLeave(changed: ScheduleSettings, leave: () => void) {
    // A falsy result from `submit` ends here, so `leave` can't run unless the change was saved.
    if (!(await submit(changed))) return
    showAlert({ type: 'ok', title: '保存成功', onOk: leave })
  }
  return { settings: isKnown ? stored : undefined, loading, save: submit, saveAndLeave, isBusy }
}
