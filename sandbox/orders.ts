import { randomUUID } from 'node:crypto'
import dayjs, { type Dayjs } from 'dayjs'
import type { HotelBooking } from '@/services/meet/types'
import type { MeetOrderRecord, OrderRecord, TransferVoucher } from '@/services/order/orders'
import type { Order, WxAppPayParams, WxWebPayParams } from '@/services/payment'
import { now } from './clock'
import { sampleOrders } from './data/orders'
import { found, Refusal } from './routes'
import { newId, perUser, type User } from './users'

const UNPAID = 1
const PAID = 2
export const CANCELLED = 5

/** The states of a voucher. The client calls an accepted one "已上传". */
const UNDER_REVIEW = 1
const ACCEPTED = 2

/** An order for anything. Orders for hotels and meetings have more fields. */
type StoredOrder = OrderRecord &
  Partial<HotelBooking> &
  Partial<MeetOrderRecord['orderInfo']> &
  Pick<MeetOrderRecord, 'ticketInfo'>

/** The functions to call when an order is paid, by the id of the order in WeChat. */
const payments = new Map<string, () => void>()

const prepayId = (docNo: string) => `wx${docNo}`

function newOrder(goods: Partial<StoredOrder>, deliver = () => {}): StoredOrder {
  const id = newId()
  const docNo = `${dayjs().format('YYYYMMDDHHmmss')}${id}`
  const fillDate = dayjs().format('YYYY/MM/DD HH:mm')
  const order: StoredOrder = { id, docNo, fillDate, payStatus: UNPAID, payWay: 'tenPay', ...goods }
  payments.set(prepayId(docNo), () => {
    order.payStatus = PAID
    deliver()
  })
  return order
}

const orders = perUser(() => sampleOrders.map((goods) => newOrder(goods)))

/** When the organisers of a meeting accept the voucher of a bank transfer. */
const reviews = new WeakMap<StoredOrder, Dayjs>()

/** Returns a user's orders, newest first. Those whose voucher was accepted by now are paid. */
export function ordersOf(user: User): StoredOrder[] {
  for (const order of orders(user)) {
    if (order.payStatus !== UNPAID || !reviews.get(order)?.isBefore(now())) continue
    confirmPayment(prepayId(order.docNo))
    order.verifyStatus = ACCEPTED
  }
  return orders(user)
}

export function sendVoucher(order: StoredOrder, voucher: TransferVoucher) {
  Object.assign(order, voucher, { payWay: 'transfer', verifyStatus: UNDER_REVIEW })
  reviews.set(order, now().add(1, 'day'))
}

/** `deliver` is called when the order is paid. */
export function placeOrder(user: User, goods: Partial<StoredOrder>, deliver?: () => void): Order {
  const order = newOrder(goods, deliver)
  ordersOf(user).unshift(order)
  return { docNo: order.docNo }
}

export const findOrder = (user: User, docNo: string) =>
  found(ordersOf(user).find((order) => order.docNo === docNo))

export const isPaid = ({ payStatus }: StoredOrder) => payStatus === PAID

/** The order for the fee of a meeting. Those for its hotels have no `orderList`. */
export const feeOrderOf = (user: User, meetId: string) =>
  ordersOf(user).find(
    (one) => one.orderList === 'meetOrder' && one.meetId === meetId && one.payStatus !== CANCELLED,
  )

/** Throws if the user has an unpaid order for the same thing. The client then continues with that order. */
export function refuseSecondOrder(
  user: User,
  name: 'courseOrderInfo' | 'oldOrderInfo',
  isSame: (order: StoredOrder) => boolean,
) {
  const order = ordersOf(user).find((one) => one.payStatus === UNPAID && isSame(one))
  if (order) throw new Refusal('您有一个待支付的订单', 98, { [name]: order })
}

export function cancelOrder(user: User, docNo: string) {
  const order = findOrder(user, docNo)
  if (order.payStatus !== UNPAID) throw new Refusal('订单已支付或已取消')
  order.payStatus = CANCELLED
  payments.delete(prepayId(docNo))
}

/** Called when a payment provider confirms a payment. */
export function confirmPayment(id: string) {
  found(payments.get(id))()
  payments.delete(id)
}

/** Returns the id of an order in WeChat. Throws if the order is already paid or cancelled. */
function unpaidId(docNo: string) {
  const id = prepayId(docNo)
  if (!payments.has(id)) throw new Refusal('订单已支付或已取消')
  return id
}

export const appPayment = (docNo: string): WxAppPayParams => ({
  partnerid: '1000000001',
  prepayid: unpaidId(docNo),
  package: 'Sign=WXPay',
  noncestr: randomUUID(),
  timestamp: String(dayjs().unix()),
  sign: 'SAMPLE',
})

export const browserPayment = (docNo: string): WxWebPayParams => ({
  appId: 'wx0000000000000001',
  timeStamp: String(dayjs().unix()),
  nonceStr: randomUUID(),
  package: `prepay_id=${unpaidId(docNo)}`,
  signType: 'MD5',
  paySign: 'SAMPLE',
})

/** Returns JSON with the address of the payment page of a provider other than WeChat. */
export const providerPage = (docNo: string) =>
  JSON.stringify({ qrcode_url: `{site}/fubei/${unpaidId(docNo)}` })
