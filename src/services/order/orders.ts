/*
 * Creates, loads, pays and cancels orders. A meeting's fee takes two steps: `confirmOrder` yields
 * an order, whose number `addOrder` then needs. Loaded orders first pass through `readOrder`,
 * which makes their states numeric, and `meetOrder` or `anyOrder` gives them the field names that
 * pages share. Only `getOrderDetail` reports to the store, where the order slice takes its latest
 * state from the result.
 */
import { Platform } from 'react-native'
import { existing } from '@/api/failure'
import { parseJson } from '@/utils/json'
import { path } from '@/utils/path'
import { pick } from '@/utils/pick'
import type { CostItem } from '../meet/types'
import { withNumbers } from '../numbers'
import { asPageOf, type Page, type PageQuery } from '../page'
import {
  type Order,
  type OrderPayStatus,
  type OrderType,
  type PayWay,
  payEnvironment,
  type TransferVerifyStatus,
  type WxPayParams,
} from '../payment'
import { request } from '../request'
import type { InvoiceTitleRecord } from '../user'
import { GET_ORDER_DETAIL } from '.'

/** The title of the invoice for an order, and who receives the invoice. */
type Ticket = Partial<InvoiceTitleRecord> & {
  joinName?: string
  cellPhone?: string
  email?: string
}

export type TransferVoucher = {
  /** The picture of the voucher. */
  transferUrl?: string
  transferDate?: string
  transferMoney?: number | string
  /** The serial number of the transfer. */
  transferDco?: string
  /** Who paid. */
  company?: string
}

export type OrderFields = {
  docNo: string
  meetId?: string
  meetName?: string
  orderDate?: string
  amount?: number | string
  /**
   * Typed as after `readOrder`; the raw answer may hold this and `verifyStatus` as strings.
   */
  payStatus?: OrderPayStatus
  payWay?: PayWay
  verifyStatus?: TransferVerifyStatus
}

export type OrderRecord = OrderFields &
  Ticket & {
    id: string
    courseFid?: string
    orderName?: string
    fillDate?: string
    orderList?: OrderType
  }

/**
 * Unlike `OrderRecord`, which is flat, this keeps the order and its invoice data in separate
 * objects.
 */
export type MeetOrderRecord = {
  id: string
  orderInfo: OrderFields & TransferVoucher & { verifyReason?: string }
  ticketInfo?: Ticket
}

type InvoiceRequest = {
  docNo: string
  meetId: string
  /** `invoiceType`: 1 for an organisation with its tax number, 2 for anybody else. */
  invoice: Partial<InvoiceTitleRecord> & { invoiceType: number | string }
  receiver: Pick<Ticket, 'joinName' | 'cellPhone' | 'email'>
}

type OrderQuery = PageQuery & { orderType: OrderType; payStatus?: OrderPayStatus | null }

/**
 * Both page types follow from the mapping functions, so renaming a field there changes the type
 * for its readers too.
 */
export type MeetOrderInfo = ReturnType<typeof meetOrder>
export type NewOrderDetail = ReturnType<typeof anyOrder>

/** Creates the order for a meeting's fee. `addOrder` then adds the participant and the invoice. */
export const confirmOrder = (order: {
  costDetail?: CostItem[]
  meetId: string
  payWay: PayWay
}) => {
  // Callers may pass a larger object, such as the whole meeting; `pick` keeps its other fields out
  // of the body.
  const data = pick(order, ['costDetail', 'meetId', 'payWay'])
  return request<Order>((api) => api.post('/addOrder', { data }))
}

export const addOrder = ({ docNo, meetId, invoice, receiver }: InvoiceRequest) => {
  // The ids come after the spread, so nothing in `receiver` can replace them. `invoiceType` is
  // converted here, "1" to 1, while `invoiceOrderModel` passes it on as given.
  const meetOrderModel = {
    ...receiver,
    invoiceTitle: invoice.invoiceTitle,
    invoiceType: Number(invoice.invoiceType),
    environment: payEnvironment(),
    remarks: '',
    sysId: 'nurse',
    meetId,
    docNo,
  }
  // The invoice has no number of its own: the order's number serves for both fields.
  const invoiceOrderModel = { ...invoice, docNo, invoiceDocNo: docNo }
  return request<Order>((api) =>
    api.post('/addOrderInvoice', { data: { invoiceOrderModel, meetOrderModel } }),
  )
}

/** Only for orders of meetings. */
export const getOrderDetail = (docNo: string) =>
  request(async (api) => {
    const order = await api.get<MeetOrderRecord>(path`/getOrderDetail/${docNo}`)
    // `order?.` lets an empty answer reach `existing` with its message instead of failing on the
    // property access. The result keeps the nested `orderInfo` because the reducer picks the
    // latest state from it; mapping it with `meetOrder` here would break that.
    return { ...order, orderInfo: readOrder(existing(order?.orderInfo, '订单不存在')) }
  }, GET_ORDER_DETAIL)

export const getOrderNewDetail = (type: string, id: string) =>
  request(async (api) => {
    const order = await api.get<OrderRecord>(path`/user/getNewOrdersByDocNo/${type}/${id}`)
    // The check has to come first, since `readOrder` and `anyOrder` read fields of the record. No
    // action types are passed, so the order slice doesn't take its latest state from this call.
    return anyOrder(readOrder(existing(order, '订单不存在')))
  })

export const getOrderList = (data: OrderQuery) =>
  request((api) => api.post<Page<OrderRecord>>('/user/newOrders', { data }).then(asOrders))

/**
 * The voucher is spread last, so a `docNo` inside it would replace the argument.
 */
export const updateMeetOrder = (docNo: string, voucher: TransferVoucher) =>
  request((api) => api.post('/updateMeetOrder', { data: { docNo, ...voucher } }))

/** `openid` identifies the user who pays in WeChat's browser. The apps don't need it. */
export const getPayInfo = (docNo: string, openid = '') =>
  request<WxPayParams>((api) =>
    api.get(Platform.OS === 'web' ? path`/pay/${docNo}/${openid}` : path`/h5pay/${docNo}`),
  )

/** Resolves with the address of the payment provider's page, for the `payWay` "fubeiPay". */
export const getFubeiPage = (docNo: string) =>
  request(async (api) => {
    // The "1" stands where `getPayInfo` puts the openid on the same route. The answer is JSON
    // text; if it has no `qrcode_url`, the result is undefined, which callers must handle.
    const answer = await api.get<string>(path`/pay/${docNo}/1`)
    return parseJson<{ qrcode_url?: string }>(answer, {}).qrcode_url
  })

export const cancelPay = (docNo: string) => request((api) => api.get(path`/cancelPay/${docNo}`))

export const cancelCoursePay = (docNo: string) =>
  request((api) => api.get(path`/new/course/order/cancelPay/${docNo}`))

export const cancelVipPay = (docNo: string) =>
  request((api) => api.post('/vipPay/cancelVipPay', { data: { docNo } }))

/**
 * A `payStatus` of "2" becomes 2, so comparisons with numbers work. Undefined fields are left
 * alone, but null would become 0.
 */
const readOrder = <Fields extends OrderFields>(order: Fields) =>
  withNumbers(order, ['payStatus', 'verifyStatus'])

/**
 * Runs while the module loads, so it must stay below `readOrder`, a `const` that can't be used
 * before its declaration.
 */
const asOrders = asPageOf<OrderRecord>(readOrder)

/**
 * Flattens the record: an `amount` of 800 becomes `price` 800, and the order's own `docNo` and
 * voucher fields pass through. `hasInvoice` depends on the title alone, so a ticket with just an
 * email counts as no invoice.
 */
export const meetOrder = ({ id, orderInfo, ticketInfo }: MeetOrderRecord) => {
  // Takes out the three fields that get new names, so they don't also appear under the old ones.
  const { meetName, amount, payStatus, ...order } = orderInfo
  return {
    ...order,
    type: 'MEETING' as const,
    id,
    name: meetName,
    price: amount,
    status: payStatus,
    hasInvoice: Boolean(ticketInfo?.invoiceTitle),
    invoiceTitle: ticketInfo?.invoiceTitle ?? '',
    joinName: ticketInfo?.joinName ?? '',
    cellPhone: ticketInfo?.cellPhone ?? '',
    email: ticketInfo?.email ?? '',
    ticketInfo,
  }
}

/** Gives orders of all kinds the same field names. */
const anyOrder = (order: OrderRecord) => ({
  ...pick(order, ['id', 'meetId', 'docNo', 'payWay']),
  ...pick(order, ['invoiceTitle', 'joinName', 'cellPhone', 'email']),
  name: order.meetName || order.orderName,
  orderDate: order.orderDate || order.fillDate,
  price: order.amount,
  status: order.payStatus,
  ticketInfo: order,
})
