import { useEffect, useState } from 'react'
import { submitQuestionAnswer } from '@/services/exam/papers'
import type { AnswerProgress } from '@/services/exam/types'
import { useDispatch } from '@/store'
import { newestAnswers } from '../paperDraft'
import { applyAnswer, type QuestionItem, restoreAnswer } from '../questions'
import type { OpenPaper } from './usePaper'

/** The questions with the user's answers. The device stores each answer at once. */
export function useAnswers(opened: OpenPaper) {
  const { id, paper, questions, saved, occasion, draft } = opened
  const { paperName, paperIndex } = paper
  const dispatch = useDispatch()
  const [lastOpened, setLastOpened] = useState(opened)
  const [answers, setAnswers] = useState(() => newestAnswers(draft.kept.answers, saved))
  // The paper has been loaded again: the user came back to the page, or signed in.
  if (opened !== lastOpened) {
    setLastOpened(opened)
    setAnswers(newestAnswers(answers, saved))
  }
  useEffect(() => draft.keep({ answers, occasion }), [draft, answers, occasion])

  const answer = (question: QuestionItem, input: string) =>
    setAnswers((known) => {
      const latest = restoreAnswer(question, known[question.id]?.text)
      return { ...known, [question.id]: { text: applyAnswer(latest, input).answer } }
    })

  /** Sends one answer. A failure does no harm, because handing in the paper sends all answers again. */
  async function save(question: QuestionItem, progress: Partial<AnswerProgress>) {
    const { id: questionId, answer: text } = question
    const answer = { paperId: id, paperName, paperIndex, questionId, userAnswer: text, ...progress }
    await dispatch(submitQuestionAnswer(answer))
    // The user may have changed the answer during the request.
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
