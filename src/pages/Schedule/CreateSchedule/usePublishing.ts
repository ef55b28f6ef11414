import { toast } from '@/components/Toast/toasts'
import { useSubmit } from '@/hooks/useSubmit'
import { sendScheduleNotice } from '@/services/schedule/weeks'
import { useDispatch } from '@/store'
import { rangeOf, readWeek } from '../week/requests'
import type { useWeekPlan } from './useWeekPlan'

type Plan = Pick<ReturnType<typeof useWeekPlan>, 'rows' | 'publish' | 'show'>

/** Publishes a week, and notifies the nurses of it. */
export function usePublishing(plan: Plan, days: string[], storeNote: () => void) {
  const { rows, show } = plan
  const dispatch = useDispatch()

  const { submit: publish, isBusy: isPublishing } = useSubmit(async () => {
    storeNote()
    await plan.publish()
    toast.show('发布成功')
  }, '发布失败')

  // The notice contains the stored plan: the one on the screen may have unsaved changes.
  const { submit: notify, isBusy: isNotifying } = useSubmit(async () => {
    const stored = await dispatch(readWeek(days))
    show(stored, days)
    if (!stored.id || stored.postStatus !== 'Y') throw { msg: '请先发布排班' }
    const details = JSON.stringify(stored.rows)
    await dispatch(sendScheduleNotice({ ...rangeOf(days), id: stored.id, details }))
    toast.show('通知发送成功')
  }, '通知发送失败')

  return { publish, canPublish: rows.length > 0 && !isPublishing, notify, isNotifying }
}
