import type { findInvoiceTitles, getMeetInfoForOrder } from '@/services/meet/fee'
import type {
  addOrder,
  confirmOrder,
  getFubeiPage,
  getOrderDetail,
  getOrderList,
  getPayInfo,
  OrderRecord,
} from '@/services/order/orders'
import type { OrderType } from '@/services/payment'
import { now } from '../clock'
import { organisations } from '../data/invoices'
import {
  appPayment,
  browserPayment,
  cancelOrder,
  findOrder,
  findUnpaid,
  ordersOf,
  placeOrder,
  providerPage,
} from '../orders'
import { page, Refusal, type Reply, userRoutes } from '../routes'
import { newId } from '../users'
import { findMeeting, registrations } from './meet'
import { invoicesOf } from './user'

/** The client sends this instead of an openid to get the page of another payment provider than WeChat. */
const OTHER_PROVIDER = '1'
const UNDER_REVIEW = 1
const MATERIALS = 80

/** The tab of the order list that shows orders of a type. */
const tabOf = (type?: OrderType) => (type === 'memberOrder' ? 'activeOrder' : type)

export const order = userRoutes({
  'GET /meetInfo/getMeetInfoForOrder/:id': ({ params }): Reply<typeof getMeetInfoForOrder> => {
    const meeting = findMeeting(params.id)
    const fee = Number(meeting.money)
    const costs = [
      { goodsName: '会务费', price: fee - MATERIALS },
      { goodsName: '资料费', price: MATERIALS },
    ]
    return {
      ...meeting,
      costDetail: fee ? costs : [],
      payType: 'tenPay,transfer,unionPay,fubeiPay',
      hasTicketInfo: 'Y',
    }
  },

  'POST /meetInfo/findInvoiceTitles': ({ body }): Reply<typeof findInvoiceTitles> =>
    organisations.filter(({ invoiceTitle }) => invoiceTitle.includes(body.param)),

  'POST /meetInfo/uploadJoinReceipt': ({ user, body }) => {
    const registration = registrations(user).get(body.meetId)
    registrations(user).set(body.meetId, {
      ...registration,
      joinStatus: 'JOIN_UPLOAD_VERIFY',
      receiptAt: now(),
    })
  },

  'POST /addOrder': ({ user, body }): Reply<typeof confirmOrder> => {
    const { id: meetId, meetName, money } = findMeeting(body.meetId)
    const registration = registrations(user).get(meetId)
    if (registration?.payStatus === 'JOIN_PAY_OK') throw new Refusal('您已缴费')
    const earlier = findUnpaid(user, (one) => one.meetId === meetId)
    if (earlier) return Object.assign(earlier, { payWay: body.payWay })

    const goods = { meetId, meetName, amount: money, payWay: body.payWay, verifyStatus: 0 as const }
    const placed = placeOrder(user, { ...goods, orderList: 'meetOrder' }, () => {
      registrations(user).set(meetId, {
        ...placed,
        joinStatus: 'JOIN_OK',
        payStatus: 'JOIN_PAY_OK',
      })
    })
    registrations(user).set(meetId, { ...registration, ...placed })
    return placed
  },

  'POST /addOrderInvoice': ({ user, body }): Reply<typeof addOrder> => {
    const { invoiceOrderModel, meetOrderModel } = body
    const found = findOrder(user, meetOrderModel.docNo)
    const { joinName, cellPhone, email } = meetOrderModel
    found.ticketInfo = { ...invoiceOrderModel, joinName, cellPhone, email }
    invoicesOf(user).unshift({
      id: newId(),
      invoiceDocNo: found.docNo,
      invoiceTitle: invoiceOrderModel.invoiceTitle ?? joinName,
      invoiceAmount: Number(found.amount),
      invoiceStatus: 2,
    })
    return { docNo: found.docNo }
  },

  'GET /getOrderDetail/:docNo': ({ user, params }): Reply<typeof getOrderDetail> => {
    const { id, ticketInfo, ...orderInfo } = findOrder(user, params.docNo)
    return { id, orderInfo: { ...orderInfo, orderDate: orderInfo.fillDate }, ticketInfo }
  },

  'GET /user/getNewOrdersByDocNo/:type/:docNo': ({ user, params }): OrderRecord =>
    findOrder(user, params.docNo),

  'POST /user/newOrders': ({ user, body }): Reply<typeof getOrderList> =>
    page(
      ordersOf(user).filter(({ orderList }) => tabOf(orderList) === body.orderType),
      body,
    ),

  'POST /updateMeetOrder': ({ user, body }) => {
    Object.assign(findOrder(user, body.docNo), body, { verifyStatus: UNDER_REVIEW })
  },

  'GET /h5pay/:docNo': ({ params }): Reply<typeof getPayInfo> => appPayment(params.docNo),

  'GET /pay/:docNo/:openid': ({
    params: { docNo, openid },
  }): Reply<typeof getPayInfo> | Reply<typeof getFubeiPage> =>
    openid === OTHER_PROVIDER ? providerPage(docNo) : browserPayment(docNo),

  'GET /cancelPay/:docNo': ({ user, params }) => {
    cancelOrder(user, params.docNo)
    const { meetId = '' } = findOrder(user, params.docNo)
    const registration = registrations(user).get(meetId)
    if (registration) registrations(user).set(meetId, { ...registration, docNo: undefined })
  },
  'GET /new/course/order/cancelPay/:docNo': ({ user, params }) => cancelOrder(user, params.docNo),
  'POST /vipPay/cancelVipPay': ({ user, body }) => cancelOrder(user, body.docNo),
})
