/*
 * Keeps the meeting on show and the room being booked in one Redux slice. The request actions
 * declared here drive `detail`, while a plain action hands over the room choice.
 */
import { createReducer } from '@reduxjs/toolkit'
import { actionCreator, requestTypes } from '../request'
import type { HotelChoice, MeetInfo } from './types'

type MeetState = {
  /** The meeting being shown. */
  detail: Partial<MeetInfo>
  /** The room being booked. */
  orderinfo: Partial<HotelChoice>
}
const initialState: MeetState = { detail: {}, orderinfo: {} }

export const GET_MEET_DETAIL = requestTypes<MeetInfo>('meet', 'GET_MEET_DETAIL')
export const HOTEL_ORDERINFO = actionCreator<{ choice: HotelChoice }>('meet', 'Hotel_ORDERINFO')

export const meet = createReducer(initialState, (on) => {
  // Drops the previous meeting as soon as a different one is requested, so that its data don't
  // appear on the new page.
  on.addCase(GET_MEET_DETAIL.request, (state, { isOtherRecord }) => {
    if (isOtherRecord) state.detail = {}
  })
  on.addCase(GET_MEET_DETAIL.success, (state, { result }) => {
    // A null result becomes an empty object, so readers can destructure `detail`.
    state.detail = result ?? {}
  })
  on.addCase(HOTEL_ORDERINFO, (state, { choice }) => {
    state.orderinfo = choice
  })
})
