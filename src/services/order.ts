import { createReducer } from '@reduxjs/toolkit'
import { Platform } from 'react-native'
import { parseJson } from '@/utils/json'
import { path } from '@/utils/path'
import { pick } from '@/utils/pick'
import type { CostItem } from './meet.types'
import type { Page, PageQuery } from './page'
import type { Order, PayEnvironment, WxAppPayParams, WxWebPayParams } from './payment'
import { request, requestTypes } from './request'
import type { InvoiceTitleRecord } from './user'

/** Whom the invoice of an order is made out to, and who receives it. */
export type Ticket = Partial<InvoiceTitleRecord> & {
  joinName?: string
  cellPhone?: string
  email?: string
}

/** The proof of a bank transfer. */
export type TransferVoucher = {
  /** Its picture. */
  transferUrl?: string
  transferDate?: string
  transferMoney?: number | string
  /** The serial number of the transfer. */
  transferDco?: string
  /** Who paid. */
  company?: string
}

type OrderFields = {
  docNo: string
  meetId?: string
  meetName?: string
  orderDate?: string
  amount?: number | string
  /** 1 unpaid, 2 paid, 3 failed, 4 too late, 5 cancelled. */
  payStatus?: number
  payWay?: string
  /** The review of a voucher: 0 none yet, 1 under way, 2 handed in, 3 refused. */
  verifyStatus?: number
}

/** An order of any kind. */
export type OrderRecord = OrderFields &
  Ticket & {
    id: string
    courseFid?: string
    orderName?: string
    fillDate?: string
    /** Its kind, such as "meetOrder". */
    orderList?: string
  }

/** The order of a meeting, with its invoice and its voucher. */
export type MeetOrderRecord = {
  id: string
  orderInfo: OrderFields & TransferVoucher & { verifyReason?: string }
  ticketInfo?: Ticket
}

export type InvoiceRequest = {
  invoiceOrderModel: Partial<InvoiceTitleRecord> & {
    docNo: string
    invoiceDocNo: string
    /** 1 for an organisation with its tax number, 2 for anybody else. */
    invoiceType: number | string
  }
  meetOrderModel: Pick<Ticket, 'joinName' | 'cellPhone' | 'email' | 'invoiceTitle'> & {
    docNo: string
    meetId: string
    invoiceType: number | string
    environment: PayEnvironment | 'WX_WEAPP'
    remarks: string
    sysId: 'nurse'
  }
}

export type OrderQuery = PageQuery & { orderType: string; payStatus?: number | null }

/** An order as its page reads it: of a meeting, and of any kind. */
export type MeetOrderInfo = ReturnType<typeof meetOrder>
export type NewOrderDetail = ReturnType<typeof anyOrder>

type OrderState = { detail: Partial<MeetOrderInfo>; newDetail: Partial<NewOrderDetail> }
const initialState: OrderState = { detail: {}, newDetail: {} }

const GET_ORDER_DETAIL = requestTypes<MeetOrderRecord>('order', 'GET_ORDER_DETAIL')
const GET_ORDER_NEW_DETAIL = requestTypes<OrderRecord>('order', 'GET_ORDER_NEW_DETAIL')

/** Orders what a meeting costs; `addOrder` then says who takes part and who gets the invoice. */
export const confirmOrder = (order: {
  costDetail?: CostItem[]
  meetId: string
  payWay: string
}) => {
  const data = pick(order, ['costDetail', 'meetId', 'payWay'])
  return request<Order>((api) => api.post('/addOrder', { data }))
}

export const addOrder = (order: InvoiceRequest) => {
  const data = pick(order, ['invoiceOrderModel', 'meetOrderModel'])
  return request<Order>((api) => api.post('/addOrderInvoice', { data }))
}

/** The order of a meeting. */
export const getOrderDetail = (docNo: string) =>
  request((api) => api.get(path`/getOrderDetail/${docNo}`), GET_ORDER_DETAIL, { record: docNo })

/** An order of the kind `type`. */
export const getOrderNewDetail = (type: string, id: string) =>
  request((api) => api.get(path`/user/getNewOrdersByDocNo/${type}/${id}`), GET_ORDER_NEW_DETAIL, {
    record: id,
  })

export const getOrderList = (data: OrderQuery) =>
  request<Page<OrderRecord>>((api) => api.post('/user/newOrders', { data }))

export const updateMeetOrder = (docNo: string, voucher: TransferVoucher) =>
  request((api) => api.post('/updateMeetOrder', { data: { docNo, ...voucher } }))

/** In a browser the openid "1" asks for the page of `fubeiPage` in place of WeChat's parameters. */
export const getPayInfo = (docNo: string, openid = '') =>
  request<WxAppPayParams | WxWebPayParams | string>((api) =>
    api.get(Platform.OS === 'web' ? path`/pay/${docNo}/${openid}` : path`/h5pay/${docNo}`),
  )

/** The address where the payment provider takes over. */
export const fubeiPage = (payInfo: unknown) =>
  parseJson<{ qrcode_url?: string }>(payInfo, {}).qrcode_url

export const cancelPay = (docNo: string) => request((api) => api.get(path`/cancelPay/${docNo}`))

export const cancelCoursePay = (docNo: string) =>
  request((api) => api.get(path`/new/course/order/cancelPay/${docNo}`))

export const cancelVipPay = (docNo: string) =>
  request((api) => api.post('/vipPay/cancelVipPay', { data: { docNo } }))

const meetOrder = ({ id, orderInfo, ticketInfo }: MeetOrderRecord) => {
  const { meetName, amount, payStatus, ...order } = orderInfo
  return {
    ...order,
    type: 'MEETING',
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

/** An order in the words that orders of all kinds share. */
export const anyOrder = (order: OrderRecord) => ({
  ...pick(order, ['id', 'meetId', 'docNo', 'payWay']),
  ...pick(order, ['invoiceTitle', 'joinName', 'cellPhone', 'email']),
  name: order.meetName || order.orderName,
  orderDate: order.orderDate || order.fillDate,
  price: order.amount,
  status: order.payStatus,
  ticketInfo: order,
})

export const order = createReducer(initialState, (on) => {
  on.addCase(GET_ORDER_DETAIL.request, (state, { isAnother }) => {
    if (isAnother) state.detail = {}
  })
  on.addCase(GET_ORDER_DETAIL.success, (state, { result }) => {
    state.detail = meetOrder(result)
  })
  on.addCase(GET_ORDER_NEW_DETAIL.request, (state, { isAnother }) => {
    if (isAnother) state.newDetail = {}
  })
  on.addCase(GET_ORDER_NEW_DETAIL.success, (state, { result }) => {
    state.newDetail = anyOrder(result)
  })
})
