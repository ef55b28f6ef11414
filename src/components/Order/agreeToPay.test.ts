import { existingOrder } from '@/services/payment'
import { dialogs } from '../Modal/dialog'
import { agreeToPay, agreeToPayHotel } from './agreeToPay'

const earlier = existingOrder('oldOrderInfo')({
  code: 98,
  data: { oldOrderInfo: { docNo: 'D1', amount: 680 } },
})

test.each([
  ['a new order is paid without a question', { docNo: 'D1' }, undefined, false],
  ['an earlier order is only paid after a question', earlier, undefined, true],
  ['an earlier order at the same price is paid without a question', earlier, '680.00', false],
  ['an earlier order at another price is only paid after a question', earlier, 600, true],
])('%s', async (_, order, price, isAsked) => {
  const ask = jest.spyOn(dialogs, 'ask').mockReset().mockResolvedValue(true)
  expect(await agreeToPay(order, price)).toBe(order)
  expect(ask).toHaveBeenCalledTimes(isAsked ? 1 : 0)
})

test("the question about a hotel order names the stay and its guest, and doesn't suggest to cancel it", async () => {
  const ask = jest.spyOn(dialogs, 'ask').mockReset().mockResolvedValue(true)
  const stay = { hotelName: '云州国际酒店', inDate: '2027-05-01', outDate: '2027-05-03' }
  await agreeToPayHotel({ ...earlier, ...stay, userName: '林晓雯' })
  await agreeToPayHotel(earlier)
  expect(ask.mock.calls.map(([{ info }]) => info)).toEqual([
    '金额：680元。云州国际酒店，2027-05-01 至 2027-05-03，入住人：林晓雯。要支付这个订单吗？',
    '金额：680元。入住人以原订单为准。要支付这个订单吗？',
  ])
})

test('a user who refuses an earlier order pays nothing', async () => {
  jest.spyOn(dialogs, 'ask').mockResolvedValue(false)
  await expect(agreeToPay(earlier)).rejects.toEqual({ msg: '您取消了支付' })
})
