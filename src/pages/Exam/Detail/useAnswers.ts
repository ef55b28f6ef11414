import { useEffect, useState } from 'react'
import { submitQuestionAnswer } from '@/services/exam/papers'
import type { AnswerProgress } from '@/services/exam/types'
import { useDispatch } from '@/store'
import { newestAnswers } from '../keptPaper'
import { applyAnswer, type QuestionItem, restoreAnswer } from '../questions'
import type { OpenPaper } from './usePaper'

/** The questions with her answers. The device keeps each of them at once. */
export function useAnswers(opened: OpenPaper) {
  const { id, paper, questions, saved, occasion, device } = opened
  const { paperName, paperIndex } = paper
  const dispatch = useDispatch()
  const [seen, setSeen] = useState(opened)
  const [answers, setAnswers] = useState(() => newestAnswers(device.kept.answers, saved))
  // It has been loaded again: she came back, or signed in.
  if (opened !== seen) {
    setSeen(opened)
    setAnswers(newestAnswers(answers, saved))
  }
  useEffect(() => device.keep({ answers, occasion }), [device, answers, occasion])

  const answer = (question: QuestionItem, input: string) =>
    setAnswers((known) => {
      const latest = restoreAnswer(question, known[question.id]?.text)
      return { ...known, [question.id]: { text: applyAnswer(latest, input).answer } }
    })

  /** Without her waiting for it: the device keeps it, and the whole paper goes in the end. */
  async function save(question: QuestionItem, progress: Partial<AnswerProgress>) {
    const { id: questionId, answer: text } = question
    const answer = { paperId: id, paperName, paperIndex, questionId, userAnswer: text, ...progress }
    await dispatch(submitQuestionAnswer(answer))
    // Meanwhile she may have changed it.
    setAnswers((known) =>
      known[questionId]?.text === text
        ? { ...known, [questionId]: { text, savedAt: Date.now() } }
        : known,
    )
  }

  const list = questions.map((question) => {
    const text = answers[question.id]?.text
    return text ? restoreAnswer(question, text) : question
  })
  return { list, answer, save }
}
