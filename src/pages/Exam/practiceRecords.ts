import type { PracticeRecord } from '@/services/exam/types'
import { questionTypeNames } from './questions'

/** How a practice went on, and with which questions: "顺序、单选题". */
export const wayOf = ({ practiceType, questionType }: PracticeRecord) =>
  [practiceType === 'SEQ' ? '顺序' : '随机', questionTypeNames[questionType]]
    .filter(Boolean)
    .join('、')

/** The screen that shows what became of a practice. */
export const practiceResult = (id: string) =>
  ({ screen: 'Result', params: { id, type: 'QUESTION', showScore: 'Y' } }) as const
