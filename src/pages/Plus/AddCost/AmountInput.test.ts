/*
 * Pins how typed text is cleaned, including text without any digit.
 */
import { cleanAmount } from './AmountInput'

test.each([
  ['1.2.3', '1.23'],
  ['12。5', '12.5'],
  ['.5', '0.5'],
  ['-12a', '12'],
  ['元', ''],
])('the typed text "%s" becomes the amount "%s"', (typed, amount) => {
  expect(cleanAmount(typed)).toBe(amount)
})
