import { randomUUID } from 'node:crypto'
import dayjs from 'dayjs'
import type { OrderRecord } from '@/services/order'
import type { Order, WxAppPayParams, WxWebPayParams } from '@/services/payment'
import { found, Refusal } from './answers'
import { newId, perUser, type User } from './users'

const UNPAID = 1
const PAID = 2

/** What each user has ordered, newest first. */
export const ordersOf = perUser<OrderRecord[]>(() => [])

/** What happens once an order is paid, by the name that WeChat knows it by. */
const payments = new Map<string, () => void>()

const prepayId = (docNo: string) => `wx${docNo}`

/** Orders something; `deliver` hands it over as soon as it is paid. */
export function placeOrder(user: User, goods: Partial<OrderRecord>, deliver: () => void): Order {
  const id = newId()
  const docNo = `${dayjs().format('YYYYMMDDHHmmss')}${id}`
  const fillDate = dayjs().format('YYYY/MM/DD HH:mm')
  const order: OrderRecord = { ...goods, id, docNo, fillDate, payStatus: UNPAID }
  ordersOf(user).unshift(order)
  payments.set(prepayId(docNo), () => {
    order.payStatus = PAID
    deliver()
  })
  return { docNo }
}

/** Refuses to order twice what is not yet paid; the client goes on with the earlier order. */
export function refuseSecond(
  user: User,
  name: 'courseOrderInfo' | 'oldOrderInfo',
  isSame: (order: OrderRecord) => boolean,
) {
  const order = ordersOf(user).find((one) => one.payStatus === UNPAID && isSame(one))
  if (order) throw new Refusal('您有一个待支付的订单', 98, { [name]: order })
}

/** WeChat tells of a payment. */
export function settle(id: string) {
  found(payments.get(id))()
  payments.delete(id)
}

export const appPayment = (docNo: string): WxAppPayParams => ({
  partnerid: '1000000001',
  prepayid: prepayId(docNo),
  package: 'Sign=WXPay',
  noncestr: randomUUID(),
  timestamp: String(dayjs().unix()),
  sign: 'SAMPLE',
})

export const browserPayment = (docNo: string): WxWebPayParams => ({
  appId: 'wx0000000000000001',
  timeStamp: String(dayjs().unix()),
  nonceStr: randomUUID(),
  package: `prepay_id=${prepayId(docNo)}`,
  signType: 'MD5',
  paySign: 'SAMPLE',
})
