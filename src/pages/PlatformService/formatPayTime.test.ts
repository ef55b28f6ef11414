/*
 * Checks that several time formats give the same padded text, and that an incomplete or missing
 * time gives an empty one.
 */
import { formatPayTime } from './formatPayTime'

test.each([
  ['2024/3/5 8:7', '2024-03-05 08:07'],
  ['2024-03-05T08:07:30.000', '2024-03-05 08:07'],
  ['2024-03-05', '2024-03-05 00:00'],
  ['2024/3', ''],
  [undefined, ''],
])('%s is shown as "%s"', (time, text) => {
  expect(formatPayTime(time)).toBe(text)
})
