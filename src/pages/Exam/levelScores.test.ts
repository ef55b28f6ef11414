/*
 * Checks how a year's result becomes a sorted list of rows, and how the demand of a level falls
 * back to zeros.
 */
import type { LevelExam } from '@/services/exam/types'
import { demandOf, rowsOf } from './levelScores'

const exam = (name: string, date: string, more: Partial<LevelExam> = {}): LevelExam => ({
  name,
  date,
  type: 'A',
  ...more,
})

test('the assessments of all months are in one list, newest first', () => {
  // The dates have to be parsed to be compared: as text, "2026/3/20" would come after
  // "2026/06/08", and 急救 would be first.
  const monthExamMap = {
    '2026-03': [
      exam('三基', '2026/03/12', { score: 'x' }),
      exam('急救', '2026/3/20', { type: 'B' }),
    ],
    '2026-06': [exam('院感', '2026/06/08', { isGood: 'Y', examContent: '洗手' })],
  }
  const rows = rowsOf({ standard: {}, monthExamMap })
  expect(rows.map(({ name }) => name)).toEqual(['院感', '急救', '三基'])
  expect(rows[0]).toMatchObject({ isPassed: true, content: '洗手' })
  // "x" is no number, so the score becomes 0.
  expect(rows[2]).toMatchObject({ isTheory: true, isPassed: false, score: 0, content: '未知' })
})

test.each([
  ['N2', { theory: 2, practice: 0 }],
  ['N4', { theory: 0, practice: 0 }],
  [undefined, { theory: 0, practice: 0 }],
])('how many assessments the level %s requires', (level, demand) => {
  expect(demandOf({ standard: { N2: { theory: 2 } }, monthExamMap: {} }, level)).toEqual(demand)
})
