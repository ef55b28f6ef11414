/*
 * Passes records with a single field to `findTitleMistakes`, and checks that the field gets no
 * message exactly when its value is acceptable.
 */
import { findTitleMistakes } from './findTitleMistakes'

// "010-1234567" fails because a three-digit area code needs eight digits after it, while a
// four-digit one takes seven or eight.
test.each([
  ['taxNo', '91330000ABCDE12', true],
  ['taxNo', '91330000abcde12345', true],
  ['taxNo', '91330000ABCDE1234567', true],
  ['taxNo', '91330000ABCDE1234', false],
  ['taxNo', '91330000-ABCDE1234', false],
  ['cell', '0571-12345678', true],
  ['cell', '0571-1234567-89', true],
  ['cell', '010-12345678', true],
  ['cell', '1234567', true],
  ['cell', '13800000001', true],
  ['cell', '010-1234567', false],
  ['cell', '12800000001', false],
  ['cell', '12345', false],
  ['cardNo', '6222 0001', false],
  ['cardNo', '62220001', true],
  ['cardNo', '', true],
])('%s "%s" passes: %s', (field, value, passes) => {
  const mistakes: Record<string, string | undefined> = findTitleMistakes({ [field]: value })
  expect(mistakes[field] === undefined).toBe(passes)
})
