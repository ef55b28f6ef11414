import { View } from 'react-native'
import { BottomBar } from '@/components/BottomBar'
import { prefill } from '@/components/Form/schema/profile'
import { SchemaForm } from '@/components/Form/schema/SchemaForm'
import { useDialog } from '@/components/Modal/dialog'
import { Notice } from '@/components/Notice'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import type { MeetScreens, ScreenProps } from '@/routes/routes'
import { confirmUser } from '@/services/auth/account'
import { type Answers, formAnswers, formSchema } from '@/services/formRecord'
import { addMeetTransferInvoice } from '@/services/meet/fee'
import { getMeetInfo } from '@/services/meet/meeting'
import { getMeetDynamicForm, joinMeet } from '@/services/meet/registration'
import { useDispatch } from '@/store'
import { CancelButton } from './CancelButton'
import { guestAnswers } from './guestAnswers'

/** What the organiser asks whoever registers. */
export function MeetForm({ route }: ScreenProps<MeetScreens, 'MeetForm'>) {
  const { id, registrationType, cancel } = route.params
  const isRegistered = Number(cancel) === 1
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const { showAlert } = useDialog()
  const { record: form, ...loading } = useRecord(id, load, '获取表单失败')

  async function load() {
    const record = await dispatch(getMeetDynamicForm(id))
    const schema = formSchema(record)
    if (!record.formId || !schema.form.length) throw { msg: '报名表单配置错误' }
    const { needLogin } = record.needLogin ? record : await dispatch(getMeetInfo(id))
    const isForUsers = needLogin === 'Y'
    const earlier = isForUsers ? undefined : await guestAnswers(id).read()
    if (earlier) await dispatch(confirmUser())
    const begun = { ...schema, initialValues: { ...schema.initialValues, ...earlier } }
    const { initialValues } = await dispatch(prefill(begun))
    return {
      schema: { ...schema, initialValues: { ...initialValues, ...formAnswers(record) } },
      isForUsers,
    }
  }

  async function send(answers: Answers) {
    await dispatch(addMeetTransferInvoice(id, JSON.stringify(answers)))
    // They have arrived: a full device is no reason to send them again.
    if (!form?.isForUsers)
      await guestAnswers(id)
        .save(answers)
        .catch(() => {})
    else if (!isRegistered) await dispatch(joinMeet(id, registrationType))
    showAlert({
      key: 'meet-form',
      type: 'ok',
      title: '成功',
      info: '表单提交成功',
      onOk: goBack,
    })
  }

  const cancelButton = isRegistered && <CancelButton id={id} />
  if (!form) {
    return (
      <>
        <View style={{ flex: 1 }}>
          <Notice {...loading} />
        </View>
        {cancelButton && loading.failure && <BottomBar>{cancelButton}</BottomBar>}
      </>
    )
  }
  return (
    <SchemaForm
      schema={form.schema}
      draft={`meet_${id}`}
      changesRecord={isRegistered}
      submitText={isRegistered ? '更新' : '提交报名'}
      failureText="表单提交有误"
      onSubmit={send}
    >
      {cancelButton}
    </SchemaForm>
  )
}
