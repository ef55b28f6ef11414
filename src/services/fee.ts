import type { RequestConfig } from '@/api/client'
import { asList } from './page'
import { request } from './request'

type FeeDay = Record<string, string | number>

/** What the hospital took in: totals, their change in per cent, and the rows of each chart. */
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

export const getPayCountData = (cfg?: RequestConfig) =>
  request<Partial<FeeDetail> | undefined>((api) => api.post('/getPayCountData', { cfg }))

/** The phones that may see the payment statistics, as JSON text in the first row's `dicValue`. */
export const payCountCanView = () => {
  const data = { dicType: 'payCountCanView' }
  return request((api) =>
    api.post<{ dicValue: string }[]>('/sysDic/queryListByModel', { data }).then(asList),
  )
}
