import { refusal } from '@/api/failure'
import { ProfileForm } from '@/components/Form/schema/ProfileForm'
import { useDialog } from '@/components/Modal/dialog'
import { Notice } from '@/components/Notice'
import { useRecord } from '@/hooks/useRecord'
import type { ScreenProps, WebcastScreens } from '@/routes/routes'
import { type Answers, formSchema } from '@/services/formRecord'
import { getWebcastForm, submitForm } from '@/services/live/webcasts'
import { useDispatch, useSelector } from '@/store'
import { filledForms } from '../filledForms'

/** The form that an organiser asks the viewers of a webcast to fill in. */
export function WebcastForm({ route, navigation }: ScreenProps<WebcastScreens, 'WebcastForm'>) {
  const { liveId, needLogin } = route.params
  const dispatch = useDispatch()
  const { showAlert } = useDialog()
  // After a reload of the page, or after another webcast, the store doesn't know this one's group.
  const groupId = useSelector(({ live: { liveInfo } }) =>
    liveInfo.liveInfoModel?.id === liveId ? liveInfo.liveGroup?.id : undefined,
  )
  const { record: form, ...loading } = useRecord(liveId, load, '获取表单失败')

  async function load() {
    const record = await dispatch(getWebcastForm(liveId))
    const schema = formSchema(record ?? {})
    if (!record?.id || !schema.form.length) throw refusal('报名表单配置错误')
    navigation.setOptions({ title: schema.formTitle || '直播签到' })
    return { id: record.id, schema }
  }

  async function send(answers: Answers) {
    if (!form) return
    await dispatch(submitForm({ liveId, formId: form.id, formedBody: JSON.stringify(answers) }))
    // The server has received the answers. If the device can't store that, it isn't shown as a failure.
    if (needLogin !== 'Y')
      await filledForms()
        .add(groupId || liveId)
        .catch(() => {})
    showAlert({
      key: 'webcast-form',
      type: 'ok',
      title: '成功',
      info: '表单提交成功，去看直播',
      okText: '去观看',
      onOk: watch,
    })
  }

  /** Goes back to the webcast if it is open, or otherwise opens it in place of the form. */
  function watch() {
    navigation.popTo('WebcastDetail', { liveId })
  }

  if (!form) return <Notice {...loading} />
  return (
    <ProfileForm
      schema={form.schema}
      draft={`webcast_${liveId}`}
      submitText="提交表单"
      failureText="表单提交有误"
      onSubmit={send}
    />
  )
}
