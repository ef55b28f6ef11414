import { useDialog } from '@/components/Modal/dialog'
import { useSubmit } from '@/hooks/useSubmit'
import { changeSettings, type ScheduleSettings } from '@/services/schedule/department'
import { useDispatch, useSelector } from '@/store'

/** The stored settings, and what changes some of them. */
export function useSettings() {
  const dispatch = useDispatch()
  const { showAlert } = useDialog()
  const settings = useSelector(({ schedule }) => schedule.scheduleSetDetail)
  const { submit, isBusy } = useSubmit(
    (changed: ScheduleSettings) => dispatch(changeSettings(changed)),
    '保存失败',
  )

  async function saveAndLeave(changed: ScheduleSettings, leave: () => void) {
    if (await submit(changed)) showAlert({ type: 'ok', title: '保存成功', onOk: leave })
  }
  return { settings, save: submit, saveAndLeave, isBusy }
}
