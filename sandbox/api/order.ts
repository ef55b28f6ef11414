/*
 * Serves orders from the fee of a meeting to payment, invoice and cancelling. Fee orders arise in
 * orderFee, either with the payWay of the client or, when a receipt is uploaded, as 'transfer'.
 * Later requests name an order by its docNo; those that read or change it pass the user along as
 * well, while the payment routes need the docNo alone. The three cancel routes differ in their
 * addresses but share cancelOrder.
 */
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
import { organisations } from '../data/invoices'
import {
  appPayment,
  browserPayment,
  cancelOrder,
  findOrder,
  ordersOf,
  providerPage,
  sendVoucher,
} from '../orders'
import { feeOf, orderFee } from '../registrations'
import { page, type Reply, userRoutes } from '../routes'
import { findMeeting } from './meet'

/** The client sends this instead of an openid to get the page of another payment provider than WeChat. */
const OTHER_PROVIDER = '1'
/**
 * The part of a meeting's fee that is shown as the cost of materials.
 */
const MATERIALS = 80

/** The tab of the order list that shows orders of a type. */
const tabOf = (type?: OrderType) => (type === 'memberOrder' ? 'activeOrder' : type)

/**
 * The order list goes by tabOf, so an order of type 'memberOrder' appears when the client asks for
 * 'activeOrder'.
 */
export const order = userRoutes({
  'GET /meetInfo/getMeetInfoForOrder/:id': ({
    user,
    params,
  }): Reply<typeof getMeetInfoForOrder> => {
    const meeting = findMeeting(params.id)
    // The fee depends on the user, not just on the meeting.
    const money = Number(feeOf(user, meeting))
    // The two items add up to the fee: 680 is shown as 600 and 80.
    const costs = [
      { goodsName: '会务费', price: money - MATERIALS },
      { goodsName: '资料费', price: MATERIALS },
    ]
    // money must follow the spread, or the meeting's own value would replace the fee of this user.
    // A fee of 0 has no items.
    return {
      ...meeting,
      money,
      costDetail: money ? costs : [],
      payType: 'tenPay,transfer,unionPay,fubeiPay',
      hasTicketInfo: 'Y',
    }
  },

  'POST /meetInfo/findInvoiceTitles': ({ body }): Reply<typeof findInvoiceTitles> =>
    organisations.filter(({ invoiceTitle }) => invoiceTitle.includes(body.param)),

  'POST /meetInfo/uploadJoinReceipt': ({ user, body }) => {
    // A transfer needs an order before there is anything to attach the receipt to.
    const order = orderFee(user, findMeeting(body.meetId), 'transfer')
    sendVoucher(order, { transferUrl: body.fileReceipt })
  },

  'POST /addOrder': ({ user, body }): Reply<typeof confirmOrder> =>
    orderFee(user, findMeeting(body.meetId), body.payWay),

  'POST /addOrderInvoice': ({ user, body }): Reply<typeof addOrder> => {
    const { invoiceOrderModel, meetOrderModel } = body
    const found = findOrder(user, meetOrderModel.docNo)
    const { joinName, cellPhone, email } = meetOrderModel
    // Replaces earlier invoice data as a whole. The contact details come from the order part of
    // the request, and getOrderDetail returns them within ticketInfo.
    found.ticketInfo = { ...invoiceOrderModel, joinName, cellPhone, email }
    return { docNo: found.docNo }
  },

  'GET /getOrderDetail/:docNo': ({ user, params }): Reply<typeof getOrderDetail> => {
    // The client expects id and ticketInfo beside orderInfo, not in it, and the date of the order
    // under a second name.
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
    sendVoucher(findOrder(user, body.docNo), body)
  },

  'GET /h5pay/:docNo': ({ params }): Reply<typeof getPayInfo> => appPayment(params.docNo),

  'GET /pay/:docNo/:openid': ({
    params: { docNo, openid },
  }): Reply<typeof getPayInfo> | Reply<typeof getFubeiPage> =>
    openid === OTHER_PROVIDER ? providerPage(docNo) : browserPayment(docNo),

  'GET /cancelPay/:docNo': ({ user, params }) => cancelOrder(user, params.docNo),
  'GET /new/course/order/cancelPay/:docNo': ({ user, params }) => cancelOrder(user, params.docNo),
  'POST /vipPay/cancelVipPay': ({ user, body }) => cancelOrder(user, body.docNo),
})
