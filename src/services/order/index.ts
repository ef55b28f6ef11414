import { createReducer } from '@reduxjs/toolkit'
import { pick } from '@/utils/pick'
import { actionCreator, requestTypes } from '../request'
import type { MeetOrderRecord, OrderFields } from './orders'

type OrderProgress = Pick<OrderFields, 'docNo' | 'payStatus' | 'verifyStatus'>

type OrderState = {
  /** How far the order is that was changed or loaded last: lists that hold it follow. */
  latest?: OrderProgress
}
const initialState: OrderState = {}

export const GET_ORDER_DETAIL = requestTypes<MeetOrderRecord>('order', 'GET_ORDER_DETAIL')

/** Tells what she has just done to an order, before any list knows of it. */
export const changeOrder = actionCreator<{ order: OrderProgress }>('order', 'CHANGE')

export const order = createReducer(initialState, (on) => {
  on.addCase(GET_ORDER_DETAIL.success, (state, { result }) => {
    state.latest = pick(result.orderInfo, ['docNo', 'payStatus', 'verifyStatus'])
  })
  on.addCase(changeOrder, (state, { order }) => {
    state.latest = order
  })
})
