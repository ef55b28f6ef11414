import type { Order } from '@/services/payment'
import { dialogs } from '../Modal/dialog'

/**
 * Answers with an order that may be paid. One that she made earlier may be another hotel's, or without
 * her coupon: she is asked first. Whoever passes the `price` of the page asks only when the earlier
 * order costs something else:
 *
 *     const { docNo } = await agreeToPay(await dispatch(getHotelpay(booking)))
 *     return dispatch(getHotelWxPayInfo(docNo))
 */
export async function agreeToPay(order: Order, price?: number | string): Promise<Order> {
  const { isEarlier, amount } = order
  const isExpected = price !== undefined && (!amount || Number(amount) === Number(price))
  if (!isEarlier || isExpected) return order
  const agrees = await dialogs.ask({
    key: 'earlier-order',
    type: 'warn',
    title: '您有一个待支付的订单',
    info: `${amount ? `金额：${amount}元。` : ''}支付这个订单，还是先到“我的订单”中取消它？`,
    okText: '支付此订单',
  })
  if (!agrees) throw { msg: '您取消了支付' }
  return order
}
