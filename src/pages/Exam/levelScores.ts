import dayjs from 'dayjs'
import type { LevelExam, LevelResult } from '@/services/exam/types'

export type LevelRow = {
  id: string
  name: string
  isTheory: boolean
  /** An assessment may also be neither theory nor practice. */
  isPractice: boolean
  score: number
  isPassed: boolean
  content: string
}

/** The assessments of a year, newest first. */
export function rowsOf({ monthExamMap }: LevelResult): LevelRow[] {
  const exams = Object.entries(monthExamMap).flatMap(([month, list]) =>
    list.map((exam) => ({ month, ...exam })),
  )
  const timeOf = ({ date }: LevelExam) => dayjs(date).valueOf() || 0
  return exams
    .sort((one, other) => timeOf(other) - timeOf(one))
    .map(({ month, name, date, type, score, isGood, examContent }) => ({
      id: `${month}-${name}-${date}`,
      name,
      isTheory: type === 'A',
      isPractice: type === 'B',
      score: Number(score) || 0,
      isPassed: isGood === 'Y',
      content: examContent || '未知',
    }))
}

/** How many assessments of each kind a nurse of this level has to take. */
export const demandOf = ({ standard }: LevelResult, level = '') => ({
  theory: 0,
  practice: 0,
  ...standard[level],
})
