/*
 * Shows the nursing record of an order either as answers or as a form, and saves it. The order and
 * its form schema arrive together from useOrderForm, and the stored record is laid over the
 * schema's initial values. Sending runs in a fixed order: store the record, complete the order,
 * stop the recording, then tell the nurse and go back.
 */
import dayjs from 'dayjs'
import { useContext, useState } from 'react'
import { StyleSheet } from 'react-native'
import { BottomBar } from '@/components/BottomBar'
import { Button } from '@/components/Button'
import { Sending } from '@/components/Form/Form'
import { SchemaAnswers } from '@/components/Form/schema/SchemaAnswers'
import { SchemaForm } from '@/components/Form/schema/SchemaForm'
import { useDialog } from '@/components/Modal/dialog'
import { Notice } from '@/components/Notice'
import { toast } from '@/components/Toast/toasts'
import { useNavigation } from '@/hooks/useNavigation'
import type { PlusScreens, ScreenProps } from '@/routes/routes'
import type { Answers } from '@/services/formRecord'
import { completeOrder, hasEnded, readCareOrder, updateOrderDetail } from '@/services/plus/orders'
import { useDispatch } from '@/store'
import { hasContent } from '@/utils/hasContent'
import { stopRealtimeAudio } from './Recording'
import { useOrderForm } from './useOrderForm'

/** What the nurse has done during a visit. Sending it ends the visit. It can be corrected afterwards. */
export function NurseRecord({ route }: ScreenProps<PlusScreens, 'NurseRecord'>) {
  const { id, type } = route.params
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const { showAlert } = useDialog()
  const { record, ...loading } = useOrderForm(route.params)
  // The type View starts with the answers, but only for a visit that is over; otherwise the form
  // is shown regardless of this state.
  const [isChanging, setChanging] = useState(type !== 'View')
  if (!record) return <Notice {...loading} />

  const { order, schema } = record
  const stored = readCareOrder(order).nurseRecord
  // Stored answers win over the initial values, which only fill fields that the record lacks.
  const answers = { ...schema.initialValues, ...stored }
  const isOver = hasEnded(order)

  async function save(typed: Answers) {
    const datetime = dayjs().format('YYYY-MM-DD HH:mm:ss')
    // The time comes last in the object, so it replaces the old datetime that typed may carry over
    // from the stored record. The record is stored before the order is completed: if this step
    // throws, neither the completion nor the stop of the recording is attempted.
    await dispatch(updateOrderDetail(id, { nurseRecord: { ...typed, datetime } }))
    // A correction runs through this call too, but its result then has no effect on the alert, as
    // isOver is enough for 提交成功. For an open visit, a false result leads to the warning 服务已终止.
    const isCompleted = await dispatch(completeOrder(id))
    const { error } = await stopRealtimeAudio({ orderId: id })
    if (error) toast.show('服务已完成，但实时录音停止失败，请稍后重试')
    showAlert({
      ...(isOver || isCompleted
        ? { type: 'ok', title: '成功', info: '提交成功' }
        : { type: 'warn', title: '服务已终止', info: '护理记录已保存' }),
      onOk: goBack,
    })
  }

  if (isOver && !isChanging) {
    return (
      <>
        <SchemaAnswers schema={schema} answers={answers} />
        <BottomBar>
          <Button label="编辑" style={styles.button} onPress={() => setChanging(true)} />
        </BottomBar>
      </>
    )
  }
  return (
    <SchemaForm
      schema={{ ...schema, initialValues: answers }}
      draft={`nurse_record_${id}`}
      // The customer may cancel a visit that has no record yet. Then the nurse writes the first one here.
      changesRecord={isOver && hasContent(stored)}
      submitText="确认完成服务"
      failureText="表单提交有误"
      onSubmit={save}
    >
      {isOver && type === 'View' && <DiscardButton onPress={() => setChanging(false)} />}
    </SchemaForm>
  )
}

/** Shows the record again without the changes. Disabled while they are being sent. */
function DiscardButton({ onPress }: { onPress: () => void }) {
  // Sending is read from the context around the button, so the button must be rendered inside the
  // form. NurseRecord sits above the form and couldn't read it there.
  const isSending = useContext(Sending)
  return <Button label="取消编辑" disabled={isSending} style={styles.button} onPress={onPress} />
}

const styles = StyleSheet.create({ button: { flex: 1 } })
