import { Storage } from '@/platform/storage'
import type { HotelBooking } from '@/services/meet/types'
import { dialogs } from '../Modal/dialog'
import { hasJustPaid, payOnce } from './payments'

const course = { type: 'COURSE', id: '7' } as const
const order = { type: 'MEETING', id: '7', docNo: 'D1' } as const
const refuse = () => Promise.reject({ msg: '微信拒绝支付' })

beforeEach(() => Storage.deleteAll('', { crypt: true }))

test.each<[string, Parameters<typeof payOnce>[0], Parameters<typeof payOnce>[1], string]>([
  [
    'a course that was paid is only paid again after a question',
    course,
    async () => true,
    '您取消了支付',
  ],
  [
    "an order that was paid can't be paid again",
    order,
    async () => true,
    '支付结果确认中，请稍后再试',
  ],
  ['an order can be paid after a cancelled payment', order, async () => false, 'paid'],
  ['an order can be paid after a refused payment', order, refuse, 'paid'],
  [
    'an order is only paid again after a question if the outcome is unknown',
    order,
    async () => undefined,
    '您取消了支付',
  ],
  // This happens if the phone closes the app while the user pays in WeChat.
  [
    'an order is only paid again after a question if its payment never ended',
    order,
    () => new Promise(() => {}),
    '您取消了支付',
  ],
])('%s', async (_, goods, first, second) => {
  const ask = jest.spyOn(dialogs, 'ask').mockReset().mockResolvedValue(false)
  const begun = payOnce(goods, first).catch(() => {})
  await Promise.race([begun, new Promise((resolve) => setTimeout(resolve, 50))])

  const pay = jest.fn(async () => true)
  const outcome = await payOnce(goods, pay).then(
    () => 'paid',
    ({ msg }) => msg,
  )
  expect(outcome).toBe(second)
  expect(pay).toHaveBeenCalledTimes(second === 'paid' ? 1 : 0)
  expect(ask).toHaveBeenCalledTimes(second === '您取消了支付' ? 1 : 0)
})

test('a room for another guest of the same meeting is paid without a question', async () => {
  const ask = jest.spyOn(dialogs, 'ask').mockReset().mockResolvedValue(false)
  const pay = jest.fn(async () => true)
  const book = (guest: object) => {
    const param = { hotelId: 'lake', inDate: '2027-01-03', outDate: '2027-01-04', ...guest }
    return payOnce({ type: 'HOTEL', id: '7', param: param as HotelBooking }, pay).catch(() => {})
  }
  await book({ userName: '林晓雯' })
  await book({ userName: '周敏' })
  expect(ask).not.toHaveBeenCalled()
  await book({ userName: '林晓雯' })
  expect(ask).toHaveBeenCalledTimes(1)
  expect(pay).toHaveBeenCalledTimes(2)
})

test('two orders for courses are paid without a question, though only their numbers are known', async () => {
  const ask = jest.spyOn(dialogs, 'ask').mockReset().mockResolvedValue(false)
  for (const docNo of ['D1', 'D2']) {
    expect(await payOnce({ type: 'MEETING', id: '', docNo }, async () => true)).toBe(true)
  }
  expect(ask).not.toHaveBeenCalled()
})

test("an order that was paid from a webcast can't be paid again from its meeting", async () => {
  jest.spyOn(dialogs, 'ask').mockReset().mockResolvedValue(true)
  await payOnce(order, async () => undefined)
  await payOnce({ ...order, type: 'WEBCAST', id: '32' }, async () => true)
  await expect(payOnce(order, async () => true)).rejects.toEqual({
    msg: '支付结果确认中，请稍后再试',
  })
})

test('a payment is remembered for a day', async () => {
  await payOnce(order, async () => true)
  expect(await hasJustPaid({ docNo: 'D1' })).toBe(true)
  expect(await hasJustPaid({ docNo: 'D2' })).toBe(false)
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 25 * 3600_000)
  expect(await hasJustPaid({ docNo: 'D1' })).toBe(false)
})
