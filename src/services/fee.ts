/*
 * Fetches payment statistics and the dictionary rows that tell who may see them; comparing phone
 * numbers is left to the caller.
 */
import type { RequestConfig } from '@/api/client'
import { asList } from './page'
import { request } from './request'

type FeeDay = Record<string, string | number>

type FeeDetail = {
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

/**
 * Any field, or the whole reply, may be missing, so callers need a fallback for each.
 */
export const getPayCountData = (cfg?: RequestConfig) =>
  request<Partial<FeeDetail> | undefined>((api) => api.post('/getPayCountData', { cfg }))

/** `dicValue` of the first row: the phone numbers that may see the payment statistics, as JSON text. */
export const payCountCanView = () => {
  const data = { dicType: 'payCountCanView' }
  // `asList` turns a missing reply into an empty list.
  return request((api) =>
    api.post<{ dicValue: string }[]>('/sysDic/queryListByModel', { data }).then(asList),
  )
}
