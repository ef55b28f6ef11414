/*
 * Places meal orders for a meeting at a fixed amount of 680 and returns their payment data in the
 * form that suits the order's payWay.
 */
import type { AlipayOrder, confirmOrder } from '@/services/hotelOrder'
import { appPayment, findOrder, placeOrder } from '../orders'
import { type Reply, userRoutes } from '../routes'
import { findMeeting } from './meet'

export const hotelOrder = userRoutes({
  'POST /addMealOrder': ({ user, body }): Reply<typeof confirmOrder> => {
    const { id: meetId, meetName } = findMeeting(body.meetId)
    return placeOrder(user, { meetId, meetName, payWay: body.payWay, amount: 680 })
  },
  'GET /mealsPay/:docNo': ({ user, params: { docNo } }) => {
    // Returned just for orders whose payWay is 'aliPay'.
    const order: AlipayOrder = { body: `order=${docNo}` }
    return findOrder(user, docNo).payWay === 'aliPay' ? order : appPayment(docNo)
  },
})
