/*
 * Shows an order's assessment as a form built from its loaded schema, and acts on the result that
 * resultOf reads from the answers. Both results are first stored with the report. A pass then ends
 * with an alert that leads back, while a refusal goes on to reject the order and stop its realtime
 * recording, in that order.
 */
import { SchemaForm } from '@/components/Form/schema/SchemaForm'
import { useDialog } from '@/components/Modal/dialog'
import { Notice } from '@/components/Notice'
import { toast } from '@/components/Toast/toasts'
import { useNavigation } from '@/hooks/useNavigation'
import type { PlusScreens, ScreenProps } from '@/routes/routes'
import type { Answers } from '@/services/formRecord'
import { changeCareOrder, pmhVerify, rejectOrder } from '@/services/plus/orders'
import { useDispatch } from '@/store'
import { resultOf, withResult } from './assessment'
import { stopRealtimeAudio } from './Recording'
import { useOrderForm } from './useOrderForm'

/** The nurse assesses whether the patient can be cared for at home. If not, the visit ends here. */
export function AssessmentForm({ route }: ScreenProps<PlusScreens, 'AssessmentForm'>) {
  const { id } = route.params
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const { showAlert } = useDialog()
  const { record, ...loading } = useOrderForm(route.params)
  // Must stay below the hooks, which React needs to run in the same order at each render.
  if (!record) return <Notice {...loading} />

  async function submit(answers: Answers) {
    const { hasPassed, reason, report } = resultOf(answers)
    const pmhVerifyStatus = hasPassed ? 'Y' : 'N'
    await dispatch(changeCareOrder(id, pmhVerify(id, report), { pmhVerifyStatus }))
    if (hasPassed) return showAlert({ type: 'ok', title: '评估通过', onOk: goBack })

    // Comes after the report is stored, so a request that throws above leaves the order
    // unrejected.
    await dispatch(changeCareOrder(id, rejectOrder(id, reason), { serviceStatus: 'REJECT' }))
    // By now the order is rejected, so a recording that fails to stop brings a toast and doesn't
    // hold back the final alert.
    const { error } = await stopRealtimeAudio({ orderId: id })
    if (error) toast.show('终止服务成功，但实时录音停止失败，请稍后重试')
    showAlert({
      type: 'fail',
      title: '评估不通过',
      info: '专业评估发现存在安全风险，服务无法进行，已终止服务',
      onOk: goBack,
    })
  }

  return (
    <SchemaForm
      schema={withResult(record.schema)}
      draft={`assessment_${id}`}
      submitText="提交评估"
      failureText="评估提交有误"
      onSubmit={submit}
    />
  )
}
