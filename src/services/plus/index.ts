/*
 * Holds the `plus` slice of the store and the action types that fill it. The request modules
 * import these types and hand them to `request`; the reducer then takes each result from the
 * `success` action and converts it where the screens need another form. The request modules depend
 * on this one, and it imports none of them, which keeps the imports free of a cycle.
 */
import { createReducer } from '@reduxjs/toolkit'
import type { Page } from '../page'
import { actionCreator, requestTypes } from '../request'
import type { NurseInfo, PlusStatusCounts, ServiceColumn } from './types'

type PlusState = {
  info: NurseInfo
  /** The services that a nurse can offer, as picker options. */
  skillOptions: { label: string; value: string; icon: string }[]
  /** The result of `getCertificationCount`. Empty until it has loaded. */
  count: number | string
  statusCounts: PlusStatusCounts
  /** The number on the badge: how many orders and messages wait for the nurse. */
  totalCounts: number
  /** Empty until it has loaded. */
  summary: { score?: number; orderCount?: number }
}
const initialState: PlusState = {
  info: {},
  skillOptions: [],
  count: '',
  statusCounts: {
    ARRIVE: 0,
    CANCEL: 0,
    COMPLETE: 0,
    CONFIRM: 0,
    REJECT: 0,
    WAIT: 0,
    evaluate: 0,
    notification: 0,
  },
  totalCounts: 0,
  summary: {},
}

export const GET_NURSE_CERTIFICATION_INFO = requestTypes<NurseInfo | undefined>(
  'plus',
  'GET_NURSE_CERTIFICATION_INFO',
)
export const UPDATE_NURSE_INFO = actionCreator<{ payload: NurseInfo }>('plus', 'UPDATE_NURSE_INFO')
export const GET_CERTIFICATION_COUNT = requestTypes<number>('plus', 'GET_CERTIFICATION_COUNT')
export const GET_SERVICE_COLUMN_LIST_INFO = requestTypes<Page<ServiceColumn>>(
  'plus',
  'GET_SERVICE_COLUMN_LIST_INFO',
)
/**
 * The server may send these as text, whereas the state keeps numbers.
 */
export const GET_NURSE_ORDER = requestTypes<{
  score?: number | string
  orderCount?: number | string
}>('plus', 'GET_NURSE_ORDER')
export const GET_BADGE_COUNT = requestTypes<{ statusCounts?: PlusStatusCounts }>(
  'plus',
  'GET_BADGE_COUNT',
)

/**
 * Statuses that need no action from the nurse, such as COMPLETE, are left out of the sum.
 */
const badgeCounts = ['ARRIVE', 'WAIT', 'CONFIRM', 'evaluate', 'notification'] as const

/** Returns 0 if one of the counts is missing. */
const badgeOf = (counts: PlusStatusCounts) =>
  badgeCounts.reduce((sum, name) => sum + Number(counts[name]), 0) || 0

export const plus = createReducer(initialState, (on) => {
  // Replaces the whole record, and falls back to {} so that `info` can be read and merged into
  // without a check.
  on.addCase(GET_NURSE_CERTIFICATION_INFO.success, (state, { result }) => {
    state.info = result ?? {}
  })
  // Merges field by field: a field absent from the payload keeps its value, but one that is
  // present as undefined overwrites it.
  on.addCase(UPDATE_NURSE_INFO, (state, { payload }) => {
    Object.assign(state.info, payload)
  })
  on.addCase(GET_CERTIFICATION_COUNT.success, (state, { result }) => {
    state.count = result
  })
  on.addCase(GET_SERVICE_COLUMN_LIST_INFO.success, (state, { result }) => {
    state.skillOptions = result.list.map(({ columnName, iconUrl }) => ({
      label: columnName,
      value: columnName,
      icon: iconUrl,
    }))
  })
  on.addCase(GET_NURSE_ORDER.success, (state, { result }) => {
    const { score, orderCount } = result
    // "4.8" becomes 4.8, and a missing or unreadable value becomes 0. An absent `score` therefore
    // means that nothing has loaded yet, not that there is no score.
    state.summary = { score: Number(score) || 0, orderCount: Number(orderCount) || 0 }
  })
  on.addCase(GET_BADGE_COUNT.success, (state, { result }) => {
    state.statusCounts = result.statusCounts ?? {}
    // Derived from the counts just stored, so both must be set together. Without any counts, the
    // badge gets 0.
    state.totalCounts = badgeOf(state.statusCounts)
  })
})
