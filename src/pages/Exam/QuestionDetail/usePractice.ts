import dayjs from 'dayjs'
import { useEffect, useState } from 'react'
import { asFailure, expiredLogin, type Failure } from '@/api/failure'
import { toast } from '@/components/Toast/toasts'
import { useLoginChanges } from '@/hooks/useLoginChanges'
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

/** A practice without a time limit. The server chooses each next question. */
export function usePractice(params: ExamScreens['QuestionDetail']) {
  const { type, questionTag = '', uuid } = params
  // `getMockQuestion` expects the type as a text, `getTestPaper` as a number. In a URL it is always a text.
  const questionType = (type === 'QUESTION' ? String : Number)(params.questionType)
  const dispatch = useDispatch()
  const [practice, setPractice] = useState(begin)
  const [failure, setFailure] = useState<Failure>()
  const { started, list, place } = practice
  /** "SEQ" for questions in their fixed order. Otherwise the start time, which identifies this practice. */
  const practiceType = uuid === 'SEQ' ? uuid : String(started)

  /** Adds a loaded question, unless the user has started another practice during the request. */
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

  const { submit: loadNext, isBusy } = useSubmit(async () => {
    const load = type === 'QUESTION' ? getMockQuestion : getTestPaper
    setFailure(undefined)
    try {
      add(await dispatch(load({ practiceType, questionType, questionTag })))
    } catch (reason) {
      setFailure(asFailure(reason, '题目加载失败'))
      // If there is no question at all, the page itself shows the failure.
      if (list.length) throw reason
    }
  }, '题目加载失败')

  // Each practice begins by loading its first question.
  // biome-ignore lint/correctness/useExhaustiveDependencies: `started` changes with each practice
  useEffect(() => void loadNext(), [loadNext, started])

  const restart = () => setPractice(begin())
  useLoginChanges({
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
    // The user should see her choice before it is judged.
    const question = list[place]
    if (question && isJudgedAtOnce(question)) setTimeout(() => change(place, judgeAnswer), 100)
  }

  function show(next: number) {
    if (next < list.length) setPractice((known) => ({ ...known, place: next }))
    else loadNext()
  }

  return {
    ...practice,
    practiceType,
    questionType,
    questionTag,
    question: list[place],
    isBusy,
    failure,
    loadNext,
    answer,
    judge: () => change(place, judgeAnswer),
    show,
    restart,
  }
}
