/*
 * Reads what the nurse has gained by referring others, and handles the deposit. One endpoint
 * serves the summary and both lists, and `detailType` selects which of them it returns.
 */
import { parseJson } from '@/utils/json'
import type { Page, PageQuery } from '../page'
import type { Order } from '../payment'
import { request } from '../request'
import type { DepositStatus, PromotionOrder, PromotionSummary, PromotionUser } from './types'

/**
 * `Result` is chosen by the caller and isn't checked against `detailType`, so the two must be kept
 * in step.
 */
const getMyCareObject = <Result>(data: Partial<PageQuery> & { detailType?: 'user' | 'order' }) =>
  request<Result>((api) => api.post('/promotion/share/getMyCareObject', { data }))

export const getPromotionSummary = () => getMyCareObject<PromotionSummary>({})

export const getPromotionUsers = (query: PageQuery) =>
  getMyCareObject<Page<PromotionUser>>({ ...query, detailType: 'user' })

export const getPromotionOrders = (query: PageQuery) =>
  getMyCareObject<Page<PromotionOrder>>({ ...query, detailType: 'order' })

export const getDepositPayStatus = () =>
  request(async (api): Promise<DepositStatus> => {
    const reply = await api.post<DepositStatus | string>('/networkUser/getDepositPayStatus', {
      data: {},
    })
    // The reply may be an object or JSON text. '{"payStatus":2}' gives { payStatus: 2 }, and
    // unreadable text gives {}.
    return typeof reply === 'string' ? parseJson<DepositStatus>(reply, {}) : reply
  })

export const packagePay = (data: Pick<DepositStatus, 'joinName' | 'cellPhone' | 'remarks'> = {}) =>
  request<Order>((api) => api.post('/networkUser/packagePay', { data }))
