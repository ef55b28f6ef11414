import { randomUUID } from 'node:crypto'
import dayjs from 'dayjs'
import type { OrderRecord } from '@/services/order'
import type { Order, WxAppPayParams, WxWebPayParams } from '@/services/payment'
import { found } from './answers'
import { newId, perUser, type User } from './users'

type PlacedOrder = OrderRecord & { deliver: () => void }

const UNPAID = 1
const PAID = 2

/** What each user has ordered, newest first. */
export const ordersOf = perUser<PlacedOrder[]>(() => [])

/** Orders something; `deliver` hands it over once it is paid. */
export function placeOrder(
  user: User,
  goods: Partial<OrderRecord>,
  deliver: () => void = () => {},
): Order {
  const id = newId()
  const docNo = `${dayjs().format('YYYYMMDDHHmmss')}${id}`
  const fillDate = dayjs().format('YYYY/MM/DD HH:mm')
  ordersOf(user).unshift({ payStatus: UNPAID, fillDate, ...goods, id, docNo, deliver })
  return { docNo }
}

/** WeChat takes no money here: who asks how to pay has paid. */
function pay(user: User, docNo: string) {
  const order = found(ordersOf(user).find((placed) => placed.docNo === docNo))
  if (order.payStatus === UNPAID) {
    order.payStatus = PAID
    order.deliver()
  }
}

export function payInApp(user: User, docNo: string): WxAppPayParams {
  pay(user, docNo)
  return {
    partnerid: '1000000001',
    prepayid: `wx${docNo}`,
    package: 'Sign=WXPay',
    noncestr: randomUUID(),
    timestamp: String(dayjs().unix()),
    sign: 'SAMPLE',
  }
}

export function payInBrowser(user: User, docNo: string): WxWebPayParams {
  pay(user, docNo)
  return {
    appId: 'wx0000000000000001',
    timeStamp: String(dayjs().unix()),
    nonceStr: randomUUID(),
    package: `prepay_id=wx${docNo}`,
    signType: 'MD5',
    paySign: 'SAMPLE',
  }
}
