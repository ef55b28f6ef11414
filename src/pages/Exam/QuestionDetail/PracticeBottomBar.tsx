/*
 * Chooses what the main button of the bar does for the current question: judge the answer, submit
 * the practice, or whatever `QuestionBar` does by default.
 */
import type { ReactNode } from 'react'
import { QuestionBar } from '../components/QuestionBar'
import { isJudged, isJudgedAtOnce, type QuestionItem } from '../questions'
import type { usePractice } from './usePractice'

type PracticeBottomBarProps = {
  practice: ReturnType<typeof usePractice>
  question: QuestionItem
  onSubmit: () => void
  children: ReactNode
}

export function PracticeBottomBar({
  practice,
  question,
  onSubmit,
  children,
}: PracticeBottomBarProps) {
  const { list, total, isComplete, isBusy, judge, show } = practice
  const { index } = question

  const mustJudge = !isJudgedAtOnce(question) && !isJudged(question)
  // `index` counts from 0, so with a total of 120 the last one is 119. If the server runs out
  // earlier, the last loaded question counts as the last.
  const isLast = index + 1 === total || (isComplete && index + 1 === list.length)
  // Judging comes first, so even the last question is judged before it offers to submit. A `false`
  // here adds nothing when it is spread below.
  const next = mustJudge
    ? { label: '确定', submit: judge }
    : isLast && { label: '交卷', submit: onSubmit }
  return (
    <QuestionBar {...{ list, index, show }} next={{ ...next, isBusy }} onSubmitExam={onSubmit}>
      {children}
    </QuestionBar>
  )
}
