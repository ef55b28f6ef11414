import { useEffect } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { Button } from '@/components/Button'
import { Empty } from '@/components/Empty'
import { SchemaAnswers } from '@/components/Form/schema/SchemaAnswers'
import { SchemaForm } from '@/components/Form/schema/SchemaForm'
import { useDarkStatusBar } from '@/components/Header/statusBar'
import { LoadingOrRetry } from '@/components/LoadingOrRetry'
import { useLoginPopup } from '@/components/LoginPopup'
import { dialogs } from '@/components/Modal/dialog'
import { theme } from '@/components/theme'
import { useStable } from '@/hooks/useStable'
import type { QuestionnaireScreens, ScreenProps } from '@/navigation/routes'
import { useQuestionnaire } from './useQuestionnaire'
import { useSend } from './useSend'

/** One questionnaire, to be filled in or, once answered, to be read. */
export function Detail({ route, navigation }: ScreenProps<QuestionnaireScreens, 'Detail'>) {
  const { id, type } = route.params
  const { record, ...loading } = useQuestionnaire(id, type === 'EDIT')
  const send = useSend(route.params)
  const { showLoginPopup, closeLoginPopup } = useLoginPopup()
  useDarkStatusBar()

  const signIn = useStable(() =>
    showLoginPopup({ navigation, onSuccess: closeLoginPopup, onClose: closeLoginPopup }),
  )
  // Whoever opens a shared link wants to answer at once.
  const isAsked = Platform.OS === 'web' && !!record?.mustSignIn
  useEffect(() => {
    if (isAsked) signIn()
  }, [isAsked, signIn])

  function leave() {
    if (!navigation.isFocused()) return
    if (navigation.canGoBack()) navigation.goBack()
    // Opened by its address, the page goes on to show what was answered.
    else if (type) navigation.setParams({ type: undefined })
    else loading.reload()
  }

  if (!record) return <LoadingOrRetry {...loading} onRetry={loading.reload} />
  const { schema, answers, mustSignIn } = record
  if (mustSignIn) return <Notice text="登录后才能填写这份问卷" button="登录" onPress={signIn} />
  if (answers) return <SchemaAnswers schema={schema} answers={answers} />
  return (
    <SchemaForm
      schema={schema}
      draft={`questionnaire_${id}`}
      submitText="提交问卷"
      failureText="问卷提交有误"
      onSubmit={async (typed) => {
        await send(schema, typed)
        dialogs.showAlert({ type: 'ok', title: '成功', info: '问卷提交成功', onOk: leave })
      }}
    />
  )
}

type NoticeProps = { text: string; button: string; onPress: () => void }

const Notice = ({ text, button, onPress }: NoticeProps) => (
  <View style={styles.page}>
    <Empty text={text} />
    <Button type="primary" label={button} style={styles.button} onPress={onPress} />
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', backgroundColor: theme.white },
  button: { minWidth: 160 },
})
