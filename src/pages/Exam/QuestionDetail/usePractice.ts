import dayjs from 'dayjs'
import { useEffect, useState } from 'react'
import { asFailure, expiredLogin, type Failure } from '@/api/failure'
import { toast } from '@/components/Toast/toasts'
import { useLogin } from '@/hooks/useLogin'
import { useSubmit } from '@/hooks/useSubmit'
import type { ExamScreens } from '@/routes/routes'
import { getMockQuestion, getTestPaper } from '@/services/exam/banks'
import type { PracticeQuestion } from '@/services/exam/types'
import { useDispatch } from '@/store'
import {
  applyAnswer,
  isJudgedAtOnce,
  judgeAnswer,
  percentageOf,
  type QuestionItem,
  readQuestion,
} from '../questions'

const begin = () => ({
  started: Date.now(),
  startTime: dayjs().format('YYYY/MM/DD HH:mm'),
  list: [] as QuestionItem[],
  place: 0,
  total: 0,
  /** The server has no further question. */
  isComplete: false,
})

/** An untimed practice. The server chooses the next question; those that came stay at hand. */
export function usePractice(params: ExamScreens['QuestionDetail']) {
  const { type, questionTag = '', uuid } = params
  // Mock papers know the types as numbers, and banks as texts. An address holds texts only.
  const questionType = (type === 'QUESTION' ? String : Number)(params.questionType)
  const dispatch = useDispatch()
  const [practice, setPractice] = useState(begin)
  const [failure, setFailure] = useState<Failure>()
  const { started, list, place } = practice
  /** Tells the server for which practice a question is asked. */
  const practiceType = uuid === 'SEQ' ? uuid : String(started)

  /** Meanwhile she may have gone on with the questions that are here. */
  function add(question?: PracticeQuestion) {
    if (!question && list.length) toast.show('没有更多题目了，可以交卷')
    setPractice((known) => {
      if (known.started !== started) return known
      if (!question) return { ...known, isComplete: true }
      const { totalCount: total = 0, count } = question
      const index = known.list.length
      const qIndex = count ? count - 1 : index
      const item = readQuestion(question, { index, total })
      const next = { ...item, qIndex, percentage: percentageOf(qIndex, total) }
      return { ...known, list: [...known.list, next], place: index, total }
    })
  }

  const { submit: ask, isBusy } = useSubmit(async () => {
    const load = type === 'QUESTION' ? getMockQuestion : getTestPaper
    setFailure(undefined)
    try {
      add(await dispatch(load({ practiceType, questionType, questionTag })))
    } catch (reason) {
      setFailure(asFailure(reason, '题目加载失败'))
      // Without a question, the page says it in its place.
      if (list.length) throw reason
    }
  }, '题目加载失败')

  // A new practice begins with its first question.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another start is another practice
  useEffect(() => void ask(), [ask, started])

  const restart = () => setPractice(begin())
  useLogin({
    onSignIn() {
      if (!list.length) restart()
    },
    onSignOut() {
      setPractice((known) => ({ ...known, list: [] }))
      setFailure(expiredLogin())
    },
  })

  const change = (index: number, task: (question: QuestionItem) => QuestionItem) =>
    setPractice((known) => ({
      ...known,
      list: known.list.map((one) => (one.index === index && !one.disabled ? task(one) : one)),
    }))

  function answer(input: string) {
    change(place, (question) => applyAnswer(question, input))
    // She sees her choice before it is judged.
    const question = list[place]
    if (question && isJudgedAtOnce(question)) setTimeout(() => change(place, judgeAnswer), 100)
  }

  function show(next: number) {
    if (next < list.length) setPractice((known) => ({ ...known, place: next }))
    else ask()
  }

  return {
    ...practice,
    practiceType,
    questionType,
    questionTag,
    question: list[place],
    isBusy,
    failure,
    ask,
    answer,
    judge: () => change(place, judgeAnswer),
    show,
    restart,
  }
}
