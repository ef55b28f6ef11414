import { createReducer } from '@reduxjs/toolkit'
import { requestTypes } from '../request'
import type { LiveDetail } from './webcasts'

type LiveState = {
  /** The webcast being shown. */
  liveInfo: LiveDetail
  /** Names one viewing of it; the server adds up the time watched under it. */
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
