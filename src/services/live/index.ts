import { createReducer } from '@reduxjs/toolkit'
import { requestTypes } from '../request'
import type { LiveDetail } from './webcasts'

type LiveState = {
  /** The webcast being shown. */
  liveInfo: LiveDetail
  /** A new id each time a webcast is opened. The server adds up the viewing time for each id. */
  requestId: string
}
const initialState: LiveState = { liveInfo: {}, requestId: '' }

export const GET_LIVE_INFO = requestTypes<LiveDetail, { requestId: string }>(
  'live',
  'GET_LIVE_INFO',
)

export const live = createReducer(initialState, (on) => {
  on.addCase(GET_LIVE_INFO.request, (_, { requestId }) => ({ liveInfo: {}, requestId }))
  on.addCase(GET_LIVE_INFO.success, (state, { result }) => {
    state.liveInfo = result ?? {}
  })
})
