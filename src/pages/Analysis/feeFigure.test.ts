/*
 * Pins the switch of units: exactly 10,000 stays in 元, while 15,050 is rounded to 1.51 万元.
 */
import { feeFigure } from './feeFigure'

test.each([
  [undefined, undefined, '元'],
  [0, 0, '元'],
  [10000, 10000, '元'],
  [15050, 1.51, '万元'],
  [20000, 2, '万元'],
])('%s yuan are shown as %s %s', (money, number, unit) => {
  expect(feeFigure(money)).toMatchObject({ number, unit })
})
