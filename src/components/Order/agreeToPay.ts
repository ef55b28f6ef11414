import type { HotelBooking } from '@/services/meet/types'
import type { Order } from '@/services/payment'
import { dialogs } from '../Modal/dialog'

/**
 * Returns the order to pay. If the user already has an unpaid order, the server sends that one instead of
 * creating another (`isEarlier`). It may lack her coupon, so a dialog asks whether she wants to pay it. If the
 * page passes the `price` that it shows, the dialog only opens if the earlier order has another price:
 *
 *     const { docNo } = await agreeToPay(await dispatch(getCourseOrderInfo(order)), price)
 *     return dispatch(getCourseWxPayInfo(docNo))
 */
export async function agreeToPay(order: Order, price?: number | string): Promise<Order> {
  const { amount } = order
  const isExpected = price !== undefined && (!amount || Number(amount) === Number(price))
  return isExpected ? order : askAboutEarlier(order, '支付这个订单，还是先到“我的订单”中取消它？')
}

/**
 * Returns the hotel order to pay. If it is an earlier order, a dialog names its guest, who may differ from the
 * guest entered now. The dialog doesn't suggest cancelling the order, because hotel orders can't be cancelled.
 */
export function agreeToPayHotel(order: Order & Partial<HotelBooking>): Promise<Order> {
  const { hotelName, inDate, outDate, userName } = order
  const days = inDate && outDate && `${inDate} 至 ${outDate}`
  const guest = userName ? `入住人：${userName}` : '入住人以原订单为准'
  const stay = [hotelName, days, guest].filter(Boolean).join('，')
  return askAboutEarlier(order, `${stay}。要支付这个订单吗？`)
}

async function askAboutEarlier(order: Order, question: string): Promise<Order> {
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
