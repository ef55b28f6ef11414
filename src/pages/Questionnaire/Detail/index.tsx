import { useEffect } from 'react'
import { Platform } from 'react-native'
import { ProfileForm } from '@/components/Form/schema/ProfileForm'
import { SchemaAnswers } from '@/components/Form/schema/SchemaAnswers'
import { SchemaForm } from '@/components/Form/schema/SchemaForm'
import { useLoginPopup } from '@/components/LoginPopup'
import { useDialog } from '@/components/Modal/dialog'
import { Notice, SignInNotice } from '@/components/Notice'
import type { QuestionnaireScreens, ScreenProps } from '@/routes/routes'
import { eventBus } from '@/utils/eventBus'
import { useQuestionnaire } from './useQuestionnaire'
import { useSend } from './useSend'

/** A questionnaire to fill in or, once it is answered, to read. */
export function Detail({ route, navigation }: ScreenProps<QuestionnaireScreens, 'Detail'>) {
  const { id, type } = route.params
  const { record, ...loading } = useQuestionnaire(id, type === 'EDIT')
  const send = useSend(route.params)
  const { askForLogin } = useLoginPopup()
  const { showAlert } = useDialog()

  // A visitor who opens a shared link wants to answer, so the login prompt opens at once.
  const asksAtOnce = Platform.OS === 'web' && !!record?.mustSignIn
  useEffect(() => {
    if (asksAtOnce) askForLogin()
  }, [asksAtOnce, askForLogin])

  function leave() {
    if (!navigation.isFocused()) return
    if (navigation.canGoBack()) navigation.goBack()
    // A page that was opened by its web address has no page to go back to. It loads the questionnaire again,
    // and shows the answers. With the type "EDIT", it would load no answers.
    else if (type) navigation.setParams({ type: undefined })
    else loading.reload()
  }

  if (!record) return <Notice {...loading} gone="问卷不存在" />
  const { schema, answers, mustSignIn, isAboutUser } = record
  if (mustSignIn) return <SignInNotice text="登录后才能填写这份问卷" />
  if (answers) return <SchemaAnswers schema={schema} answers={answers} />
  const QuestionnaireForm = isAboutUser ? ProfileForm : SchemaForm
  return (
    <QuestionnaireForm
      schema={schema}
      draft={`questionnaire_${id}`}
      submitText="提交问卷"
      failureText="问卷提交有误"
      onSubmit={async (typed) => {
        await send(schema, typed)
        // The user may have gone back to the list already, which then has to load again.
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
