import { randomUUID } from 'node:crypto'
import dayjs from 'dayjs'
import type { HotelBooking } from '@/services/meet/types'
import type { MeetOrderRecord, OrderRecord } from '@/services/order/orders'
import type { Order, WxAppPayParams, WxWebPayParams } from '@/services/payment'
import { found, Refusal } from './answers'
import { sampleOrders } from './data/orders'
import { newId, perUser, type User } from './users'

const UNPAID = 1
const PAID = 2
const CANCELLED = 5

/** An order; that of a meeting has an invoice and the voucher of a transfer, that of a room the stay. */
type KeptOrder = OrderRecord &
  Partial<HotelBooking> &
  Partial<MeetOrderRecord['orderInfo']> &
  Pick<MeetOrderRecord, 'ticketInfo'>

/** What happens once an order is paid, by the name that WeChat knows it by. */
const payments = new Map<string, () => void>()

const prepayId = (docNo: string) => `wx${docNo}`

function newOrder(goods: Partial<KeptOrder>, deliver = () => {}): KeptOrder {
  const id = newId()
  const docNo = `${dayjs().format('YYYYMMDDHHmmss')}${id}`
  const fillDate = dayjs().format('YYYY/MM/DD HH:mm')
  const order: KeptOrder = { id, docNo, fillDate, payStatus: UNPAID, payWay: 'tenPay', ...goods }
  payments.set(prepayId(docNo), () => {
    order.payStatus = PAID
    deliver()
  })
  return order
}

/** What each user has ordered, newest first. */
export const ordersOf = perUser(() => sampleOrders.map((goods) => newOrder(goods)))

/** Orders something; `deliver` hands it over as soon as it is paid. */
export function placeOrder(user: User, goods: Partial<KeptOrder>, deliver: () => void): Order {
  const order = newOrder(goods, deliver)
  ordersOf(user).unshift(order)
  return { docNo: order.docNo }
}

export const findOrder = (user: User, docNo: string) =>
  found(ordersOf(user).find((order) => order.docNo === docNo))

export const findUnpaid = (user: User, isSame: (order: KeptOrder) => boolean) =>
  ordersOf(user).find((one) => one.payStatus === UNPAID && isSame(one))

/** Refuses to order twice what is not yet paid; the client goes on with the earlier order. */
export function refuseSecond(
  user: User,
  name: 'courseOrderInfo' | 'oldOrderInfo',
  isSame: (order: KeptOrder) => boolean,
) {
  const order = findUnpaid(user, isSame)
  if (order) throw new Refusal('您有一个待支付的订单', 98, { [name]: order })
}

export function cancelOrder(user: User, docNo: string) {
  const order = findOrder(user, docNo)
  if (order.payStatus !== UNPAID) throw new Refusal('订单已支付或已取消')
  order.payStatus = CANCELLED
  payments.delete(prepayId(docNo))
}

/** WeChat tells of a payment. */
export function settle(id: string) {
  found(payments.get(id))()
  payments.delete(id)
}

/** How WeChat knows an order. It takes no money for one that is paid or cancelled. */
function prepare(docNo: string) {
  const id = prepayId(docNo)
  if (!payments.has(id)) throw new Refusal('订单已支付或已取消')
  return id
}

export const appPayment = (docNo: string): WxAppPayParams => ({
  partnerid: '1000000001',
  prepayid: prepare(docNo),
  package: 'Sign=WXPay',
  noncestr: randomUUID(),
  timestamp: String(dayjs().unix()),
  sign: 'SAMPLE',
})

export const browserPayment = (docNo: string): WxWebPayParams => ({
  appId: 'wx0000000000000001',
  timeStamp: String(dayjs().unix()),
  nonceStr: randomUUID(),
  package: `prepay_id=${prepare(docNo)}`,
  signType: 'MD5',
  paySign: 'SAMPLE',
})

/** The page of another provider, for a payment that doesn't go through WeChat alone. */
export const providerPage = (docNo: string) =>
  JSON.stringify({ qrcode_url: `{site}/fubei/${prepare(docNo)}` })
