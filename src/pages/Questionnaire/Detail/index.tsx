import { useEffect } from 'react'
import { Platform } from 'react-native'
import { SchemaAnswers } from '@/components/Form/schema/SchemaAnswers'
import { SchemaForm } from '@/components/Form/schema/SchemaForm'
import { useLoginPopup } from '@/components/LoginPopup'
import { useDialog } from '@/components/Modal/dialog'
import { Notice, SignInNotice } from '@/components/Notice'
import type { QuestionnaireScreens, ScreenProps } from '@/routes/routes'
import { eventBus } from '@/utils/eventBus'
import { useQuestionnaire } from './useQuestionnaire'
import { useSend } from './useSend'

/** One questionnaire, to be filled in or, once answered, to be read. */
export function Detail({ route, navigation }: ScreenProps<QuestionnaireScreens, 'Detail'>) {
  const { id, type } = route.params
  const { record, ...loading } = useQuestionnaire(id, type === 'EDIT')
  const send = useSend(route.params)
  const { askForLogin } = useLoginPopup()
  const { showAlert } = useDialog()

  // Whoever opens a shared link wants to answer at once.
  const isAsked = Platform.OS === 'web' && !!record?.mustSignIn
  useEffect(() => {
    if (isAsked) askForLogin()
  }, [isAsked, askForLogin])

  function leave() {
    if (!navigation.isFocused()) return
    if (navigation.canGoBack()) navigation.goBack()
    // Opened by its address, the page goes on to show what was answered.
    else if (type) navigation.setParams({ type: undefined })
    else loading.reload()
  }

  if (!record) return <Notice {...loading} gone="问卷不存在" />
  const { schema, answers, mustSignIn } = record
  if (mustSignIn) return <SignInNotice text="登录后才能填写这份问卷" />
  if (answers) return <SchemaAnswers schema={schema} answers={answers} />
  return (
    <SchemaForm
      schema={schema}
      draft={`questionnaire_${id}`}
      submitText="提交问卷"
      failureText="问卷提交有误"
      onSubmit={async (typed) => {
        await send(schema, typed)
        if (!navigation.isFocused()) eventBus.emit('@questionnaire-sent')
        showAlert({
          key: 'questionnaire',
          type: 'ok',
          title: '成功',
          info: '问卷提交成功',
          onOk: leave,
        })
      }}
    />
  )
}
