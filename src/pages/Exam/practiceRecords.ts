/*
 * Builds the label of a practice record, without the question type if that has no name.
 */
import type { PracticeRecord } from '@/services/exam/types'
import { questionTypeNames } from './questions'

/** Such as "顺序、单选题". */
export const describePractice = ({ practiceType, questionType }: PracticeRecord) =>
  [practiceType === 'SEQ' ? '顺序' : '随机', questionTypeNames[questionType]]
    .filter(Boolean)
    .join('、')

/**
 * With the type "QUESTION", `useResult` requests a practice result instead of an exam's.
 */
export const practiceResultScreen = (id: string) =>
  ({ screen: 'Result', params: { id, type: 'QUESTION', showScore: 'Y' } }) as const
