import { createReducer } from '@reduxjs/toolkit'
import { pick } from '@/utils/pick'
import { actionCreator, requestTypes } from '../request'
import type { MeetOrderRecord, OrderFields } from './orders'

type OrderProgress = Pick<OrderFields, 'docNo' | 'payStatus' | 'verifyStatus'>

type OrderState = {
  /** The state of the order that was loaded or changed last. Lists update their row from it. */
  latest?: OrderProgress
}
const initialState: OrderState = {}

export const GET_ORDER_DETAIL = requestTypes<MeetOrderRecord>('order', 'GET_ORDER_DETAIL')

/** Dispatched after the user has paid, cancelled or changed an order, so that lists show it at once. */
export const changeOrder = actionCreator<{ order: OrderProgress }>('order', 'CHANGE')

export const order = createReducer(initialState, (on) => {
  on.addCase(GET_ORDER_DETAIL.success, (state, { result }) => {
    state.latest = pick(result.orderInfo, ['docNo', 'payStatus', 'verifyStatus'])
  })
  on.addCase(changeOrder, (state, { order }) => {
    state.latest = order
  })
})
