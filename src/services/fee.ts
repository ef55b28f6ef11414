import { createReducer } from '@reduxjs/toolkit'
import type { RequestConfig } from '@/api/client'
import { request, requestTypes } from './request'

type FeeDay = Record<string, string | number>

/** What the hospital took in: totals, their change in per cent, and the rows of each chart. */
export type FeeDetail = {
  nowDayTotalAmount: number
  nowDayTotalCount: number
  nowMonthTotalAmount: number
  nowYearTotalAmount: number
  amountDayChangeRate: string
  amountMonthChangeRate: string
  amountYearChangeRate: string
  countDayChangeRate: string
  nowDayData: FeeDay[]
  nowMonthData: FeeDay[]
  nowYearData: FeeDay[]
  rangeDataList: FeeDay[]
}

const initialState: { feeDetail: FeeDetail } = {
  feeDetail: {
    nowDayTotalAmount: 0,
    nowDayTotalCount: 0,
    nowMonthTotalAmount: 0,
    nowYearTotalAmount: 0,
    amountDayChangeRate: '0%',
    amountMonthChangeRate: '0%',
    amountYearChangeRate: '0%',
    countDayChangeRate: '0%',
    nowDayData: [],
    nowMonthData: [],
    nowYearData: [],
    rangeDataList: [],
  },
}

const GET_HOME_DATA = requestTypes<Partial<FeeDetail>>('fee', 'GET_HOME_DATA')

export const getPayCountData = (cfg?: RequestConfig) =>
  request((api) => api.post('/getPayCountData', { cfg }), GET_HOME_DATA)

export const fee = createReducer(initialState, (on) => {
  on.addCase(GET_HOME_DATA.success, (state, { result }) => {
    Object.assign(state.feeDetail, result)
  })
})
