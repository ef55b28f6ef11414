import { formatIncome, formatServiceTime } from './careOrder'

test.each([
  ['2026/03/01 08:00:00', '2026/03/01 10:30:00', '2026-03-01 08:00-10:30'],
  ['2026/03/01 08:00', undefined, '2026/03/01 08:00'],
  ['2026/03/01 08:00', '中午', '2026/03/01 08:00'],
  [undefined, '2026/03/01 10:30', ''],
])('a visit from %s to %s is at "%s"', (start, end, text) => {
  expect(formatServiceTime(start, end)).toBe(text)
})

test.each([
  [{ orderEarnings: '120.1', activityEarnings: 0.2 }, '¥120.30（服务金120.10+奖励金0.20）'],
  [{}, '¥0.00（服务金0.00+奖励金0.00）'],
])('%j is written as %s', (order, text) => {
  expect(formatIncome(order)).toBe(text)
})
