/*
 * Loads the registration form of a meeting, shows it and sends the answers. `load` combines the
 * form with the meeting and decides who is answering: a user with an account, or a guest whose
 * earlier answers are kept on the device. The record it returns steers `send`, which submits the
 * answers first and then either stores them for the guest or joins the user to the meeting. For
 * somebody already registered, joining is skipped and a button to cancel is added.
 */
import { View } from 'react-native'
import { refusal } from '@/api/failure'
import { BottomBar } from '@/components/BottomBar'
import { ProfileForm } from '@/components/Form/schema/ProfileForm'
import { formDraft } from '@/components/Meet/registrationTypes'
import { useDialog } from '@/components/Modal/dialog'
import { Notice } from '@/components/Notice'
import { useRecord } from '@/hooks/useRecord'
import type { MeetScreens, ScreenProps } from '@/routes/routes'
import { confirmUser } from '@/services/auth/account'
import { type Answers, formAnswers, formSchema } from '@/services/formRecord'
import { addMeetTransferInvoice } from '@/services/meet/fee'
import { getMeetInfo } from '@/services/meet/meeting'
import { getMeetDynamicForm, isJoined, joinMeet } from '@/services/meet/registration'
import { useDispatch } from '@/store'
import { CancelButton } from './CancelButton'
import { guestAnswers } from './guestAnswers'
import { splitAnswers, withTypeQuestion } from './typeQuestion'

/** The form with which the user registers for a meeting, and changes her answers later. */
export function MeetForm({ route, navigation }: ScreenProps<MeetScreens, 'MeetForm'>) {
  const { id, cancel, registrationType } = route.params
  const dispatch = useDispatch()
  const { showAlert } = useDialog()
  const { record: form, ...loading } = useRecord(id, load, '获取表单失败')
  // The user can cancel her registration even if the form doesn't load.
  const isRegistered = form?.isRegistered ?? Number(cancel) === 1

  async function load() {
    const [record, meeting] = await Promise.all([
      dispatch(getMeetDynamicForm(id)),
      dispatch(getMeetInfo(id)),
    ])
    const schema = formSchema(record)
    if (!record.formId || !schema.form.length) throw refusal('报名表单配置错误')
    // The form's own setting wins when it is filled in: 'N' there gives a guest form even if the
    // meeting says 'Y'. The meeting's setting counts only when the form has none.
    const isForUsers = (record.needLogin || meeting.needLogin) === 'Y'
    const isRegistered = isJoined(meeting)
    const earlier = isForUsers ? undefined : await guestAnswers(id).read()
    if (earlier) await dispatch(confirmUser())
    // Earlier answers override the schema's initial values key by key. Spreading `undefined` adds
    // nothing, so a form for users keeps the schema's values.
    const begun = { ...schema, initialValues: { ...schema.initialValues, ...earlier } }
    // The type is asked for only at a user's first registration, and `splitAnswers` separates it
    // from the other answers again in `send`.
    const asksForType = isForUsers && !isRegistered
    return {
      schema: asksForType ? await dispatch(withTypeQuestion(id, begun, registrationType)) : begun,
      answers: formAnswers(record),
      isForUsers,
      isRegistered,
    }
  }

  async function send(given: Answers) {
    const { type, answers } = splitAnswers(given)
    // This comes first: if it throws, nothing is stored on the device and the user isn't joined.
    await dispatch(addMeetTransferInvoice(id, JSON.stringify(answers)))
    // The server has received the answers. If the device can't store them, that isn't shown as a failure.
    if (!form?.isForUsers)
      await guestAnswers(id)
        .save(answers)
        .catch(() => {})
    else if (!isRegistered) await dispatch(joinMeet(id, type))
    showAlert({
      key: 'meet-form',
      type: 'ok',
      title: '成功',
      info: '表单提交成功',
      onOk: leave,
    })
  }

  /** A user who has opened the form by its address continues to the meeting. */
  function leave() {
    // With no screen to go back to, `replace` keeps the form from staying in the history behind
    // the meeting.
    if (navigation.canGoBack()) navigation.goBack()
    else navigation.replace('MeetDetail', { id })
  }

  const cancelButton = isRegistered && <CancelButton id={id} />
  // The button to cancel waits for a failure here, so it stays hidden while the form is still
  // loading.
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
    <ProfileForm
      schema={form.schema}
      answers={form.answers}
      draft={formDraft(id)}
      changesRecord={isRegistered}
      submitText={isRegistered ? '更新' : '提交报名'}
      failureText="表单提交有误"
      onSubmit={send}
    >
      {cancelButton}
    </ProfileForm>
  )
}
