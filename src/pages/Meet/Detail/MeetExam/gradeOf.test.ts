/*
 * Pins the grade boundaries, numeric strings, and the dash for scores that aren't numbers.
 */
import { gradeOf } from './gradeOf'

test.each([
  [95, 'A.优秀'],
  ['94.5', 'B.良好'],
  [80, 'C.合格'],
  [79.9, 'D.不合格'],
  [0, 'D.不合格'],
  ['', '—'],
  [undefined, '—'],
  ['缺考', '—'],
])('a score of %s has the grade %s', (score, name) => {
  expect(gradeOf(score)).toBe(name)
})
