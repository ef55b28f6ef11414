/*
 * Loads a questionnaire of a meeting and submits the user's answers. `load` turns the server's
 * record into a schema or refuses it, so the form is drawn only if it has something to fill in.
 * After a successful submission an alert appears, and confirming it leads back to the previous
 * screen.
 */
import { refusal } from '@/api/failure'
import { ProfileForm } from '@/components/Form/schema/ProfileForm'
import { useDialog } from '@/components/Modal/dialog'
import { Notice } from '@/components/Notice'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import type { MeetScreens, ScreenProps } from '@/routes/routes'
import { formSchema } from '@/services/formRecord'
import { getMeetQuestionnaireByformId, submitQuestionnaire } from '@/services/meet/questionnaires'
import { useDispatch } from '@/store'

export function MeetQuestionnaire({ route }: ScreenProps<MeetScreens, 'MeetQuestionnaire'>) {
  const { meetId, formId } = route.params
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const { showAlert } = useDialog()
  // Names both the record and the draft, so two questionnaires of one meeting stay apart: meeting
  // 7 with form 3 gives `meet_7_3`.
  const name = `meet_${meetId}_${formId}`
  const { record: schema, ...loading } = useRecord(name, load, '获取问卷表单失败')

  async function load() {
    if (!meetId || !formId) throw refusal('缺少会议或表单参数')
    const schema = formSchema(await dispatch(getMeetQuestionnaireByformId(meetId, formId)))
    if (!schema.form.length) throw refusal('问卷表单配置错误')
    return schema
  }

  if (!schema) return <Notice {...loading} />
  return (
    <ProfileForm
      schema={schema}
      draft={name}
      submitText="提交问卷"
      failureText="问卷表单提交有误"
      onSubmit={async (answers) => {
        // The alert waits for this, so a rejected request never announces success.
        await dispatch(submitQuestionnaire(meetId, 0, formId, answers))
        showAlert({
          key: 'meet-questionnaire',
          type: 'ok',
          title: '成功',
          info: '问卷表单提交成功',
          onOk: goBack,
        })
      }}
    />
  )
}
