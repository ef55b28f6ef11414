/*
 * Draws the current question of `usePractice` with its input, its analysis once it is judged, and
 * the bottom bar. A submit from the header or the bar counts the judged answers, saves them, and
 * then offers to leave or to begin again. Essays skip the counting and saving. As long as there is
 * no question, or while a submit runs, a notice takes the place of the page.
 */
import dayjs from 'dayjs'
import { useLayoutEffect } from 'react'
import { useDialog } from '@/components/Modal/dialog'
import { Notice } from '@/components/Notice'
import { toast } from '@/components/Toast/toasts'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useSubmit } from '@/hooks/useSubmit'
import type { ExamScreens, ScreenProps } from '@/routes/routes'
import { saveQuestionRecord } from '@/services/exam/banks'
import { useDispatch } from '@/store'
import { AnswerAnalysis } from '../components/AnswerAnalysis'
import { AnswerInput } from '../components/AnswerInput'
import { CollectButton, useCollection } from '../components/CollectButton'
import { Counts } from '../components/Counts'
import { HeaderButton } from '../components/HeaderButton'
import { QuestionPage } from '../components/QuestionPage'
import { QuestionView } from '../components/QuestionView'
import { ESSAY, isJudged } from '../questions'
import { shortTitle } from '../shortTitle'
import { PracticeBottomBar } from './PracticeBottomBar'
import { usePractice } from './usePractice'

/** A practice with one type of question, which shows after each answer whether it is right. */
export function QuestionDetail({ route, navigation }: ScreenProps<ExamScreens, 'QuestionDetail'>) {
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const { showConfirm } = useDialog()
  const practice = usePractice(route.params)
  const collection = useCollection()
  const { question, questionTag, questionType, practiceType, list, total, startTime } = practice

  const { submit, isBusy } = useSubmit(async () => {
    const end = {
      cancelText: '退出练习',
      onCancel: goBack,
      okText: '再来一次',
      onOk: practice.restart,
    }
    // `usePractice` gives the type as a text or as a number, depending on the kind of practice, so
    // it is converted before the strict comparison.
    if (Number(questionType) === ESSAY) {
      return showConfirm({ type: 'ok', title: '已提交', info: '您已完成练习', ...end })
    }
    const countOf = (status: string) => list.filter((one) => one.status === status).length
    const [rightCount, errorCount] = [countOf('RIGHT'), countOf('ERROR')]
    const endTime = dayjs().format('YYYY/MM/DD HH:mm')
    const about = { questionTag, questionType, practiceType, startTime, endTime }
    await dispatch(
      saveQuestionRecord({ ...about, totalCount: total, rightCount, errorCount }, list),
    )
    // The user may have left during the request. The dialog would then cover another page, with
    // buttons that still act on this practice.
    if (!navigation.isFocused()) return toast.show('练习已提交')
    // `total` comes from the server and may exceed the loaded list, so this count includes
    // questions that were never shown or judged. With a total of 120, 30 right and 10 wrong
    // answers leave 80.
    const counts = [
      { label: '未答题', count: total - rightCount - errorCount },
      { label: '答对', count: rightCount, color: '#30B33D' },
      { label: '答错', count: errorCount, color: theme.red },
    ]
    showConfirm({ title: '已提交', extra: <Counts counts={counts} />, ...end })
  }, '提交失败')

  // Hides the header button while a submit runs, so that it can't start a second one.
  const isReady = !!question && !isBusy
  // A layout effect runs before the screen is painted, so the title and the button change together
  // with the page and not a moment later.
  useLayoutEffect(() => {
    navigation.setOptions({
      ...shortTitle(questionTag || '题型训练'),
      headerRight: () => isReady && <HeaderButton text="立即交卷" onPress={() => void submit()} />,
    })
  }, [navigation, questionTag, isReady, submit])

  if (!question || isBusy) {
    const isLoading = practice.isBusy || isBusy
    // The notice retries with `loadNext`, which asks for a question again and keeps the practice's
    // start time, unlike `restart`.
    const { failure, loadNext: reload } = practice
    return <Notice {...{ isLoading, failure, reload }} gone="试卷信息尚未初始化" />
  }
  return (
    <>
      <QuestionPage key={question.index}>
        <QuestionView question={question} total={total} />
        <AnswerInput question={question} onPress={practice.answer} />
        {isJudged(question) && <AnswerAnalysis question={question} />}
      </QuestionPage>
      <PracticeBottomBar {...{ practice, question }} onSubmit={() => void submit()}>
        <CollectButton key={question.id} {...{ question, collection }} />
      </PracticeBottomBar>
    </>
  )
}
