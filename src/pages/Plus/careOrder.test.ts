import type { CareOrder } from '@/services/plus/types'
import { maskPhone } from '@/utils/maskPhone'
import { canCall, formatIncome, formatServiceTime } from './careOrder'

test.each([13800000001, '13800000001'])(
  'the phone number %j can be called, but not once it is masked',
  (phone) => {
    const masked = maskPhone(phone)
    const mayCall = [phone, masked, undefined].map((patientPhone) =>
      canCall({ patientPhone } as CareOrder),
    )
    expect([masked, mayCall]).toEqual(['138****0001', [true, false, false]])
  },
)

test.each([
  ['2026/03/01 08:00:00', '2026/03/01 10:30:00', '2026-03-01 08:00-10:30'],
  ['2026/03/01 08:00', undefined, '2026/03/01 08:00'],
  ['2026/03/01 08:00', '中午', '2026/03/01 08:00'],
  [undefined, '2026/03/01 10:30', ''],
])('the time of a visit from %s to %s is shown as "%s"', (start, end, text) => {
  expect(formatServiceTime(start, end)).toBe(text)
})

test.each([
  [{ orderEarnings: '120.1', activityEarnings: 0.2 }, '¥120.30（服务金120.10+奖励金0.20）'],
  [{}, '¥0.00（服务金0.00+奖励金0.00）'],
])('the income %j is shown as %s', (order, text) => {
  expect(formatIncome(order)).toBe(text)
})
