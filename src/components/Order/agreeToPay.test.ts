import { existingOrder } from '@/services/payment'
import { dialogs } from '../Modal/dialog'
import { agreeToPay } from './agreeToPay'

const earlier = existingOrder('oldOrderInfo')({
  code: 98,
  data: { oldOrderInfo: { docNo: 'D1', amount: 680 } },
})

test.each([
  ['a new order', { docNo: 'D1' }, undefined, false],
  ['an earlier one', earlier, undefined, true],
  ['an earlier one at the same price', earlier, '680.00', false],
  ['an earlier one at another price', earlier, 600, true],
])('%s', async (_, order, price, isAsked) => {
  const ask = jest.spyOn(dialogs, 'ask').mockReset().mockResolvedValue(true)
  expect(await agreeToPay(order, price)).toBe(order)
  expect(ask).toHaveBeenCalledTimes(isAsked ? 1 : 0)
})

test('who says no pays nothing', async () => {
  jest.spyOn(dialogs, 'ask').mockResolvedValue(false)
  await expect(agreeToPay(earlier)).rejects.toEqual({ msg: '您取消了支付' })
})
