import type { HotelBooking } from '@/services/meet/types'
import type { Order } from '@/services/payment'
import { dialogs } from '../Modal/dialog'

/**
 * Answers with an order that may be paid. One that she made earlier may be without her coupon: she is
 * asked first. Whoever passes the `price` of the page asks only when the earlier order costs something
 * else:
 *
 *     const { docNo } = await agreeToPay(await dispatch(getCourseOrderInfo(order)), price)
 *     return dispatch(getCourseWxPayInfo(docNo))
 */
export async function agreeToPay(order: Order, price?: number | string): Promise<Order> {
  const { amount } = order
  const isExpected = price !== undefined && (!amount || Number(amount) === Number(price))
  return isExpected ? order : askFor(order, '支付这个订单，还是先到“我的订单”中取消它？')
}

/**
 * The same for a room: its order stands in none of her lists, and nobody can cancel it. It also keeps its
 * guest, whatever name she has entered since.
 */
export function agreeToStay(order: Order & Partial<HotelBooking>): Promise<Order> {
  const { hotelName, inDate, outDate, userName } = order
  const days = inDate && outDate && `${inDate} 至 ${outDate}`
  const guest = userName ? `入住人：${userName}` : '入住人以原订单为准'
  const stay = [hotelName, days, guest].filter(Boolean).join('，')
  return askFor(order, `${stay}。要支付这个订单吗？`)
}

async function askFor(order: Order, question: string): Promise<Order> {
  const { isEarlier, amount } = order
  if (!isEarlier) return order
  const agrees = await dialogs.ask({
    key: 'earlier-order',
    type: 'warn',
    title: '您有一个待支付的订单',
    info: `${amount ? `金额：${amount}元。` : ''}${question}`,
    okText: '支付此订单',
  })
  if (!agrees) throw { msg: '您取消了支付' }
  return order
}
