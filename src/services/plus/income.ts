/*
 * Reads the nurse's earnings and withdrawals, and requests new withdrawals. Order income and
 * activity rewards run through separate endpoints, each with its own total, list and withdrawal.
 * No request types are passed here, so the `plus` slice keeps none of this and callers must use
 * the resolved value.
 */
import type { Page, PageQuery } from '../page'
import { request } from '../request'
import type { ActivityRewardRecord, Earnings, IncomeRecord, SettlementRecord } from './types'

export const getEarnings = () =>
  request<Earnings>((api) => api.post('/nurseOrder/getEarnings', { data: {} }))

export const getActivityEarnings = () =>
  request<Earnings>((api) => api.post('/activity/common/settle/getEarnings'))

export const getIncomeRecord = (data: PageQuery) =>
  request<Page<IncomeRecord>>((api) => api.post('/nurseOrder/getEarningsList', { data }))

export const getActivityRewardList = (data: PageQuery) =>
  request<Page<ActivityRewardRecord>>((api) => api.post('/activity/common/join/list', { data }))

export const getWithdrawalRecord = (data: PageQuery) =>
  request<Page<SettlementRecord>>((api) => api.post('/customerSettlement/queryList', { data }))

/**
 * Resolves with the same type as an entry of `getWithdrawalRecord`, in which everything but `id`
 * may be absent.
 */
export const getWithdrawalDetail = (data: { id: string }) =>
  request<SettlementRecord>((api) => api.post('/customerSettlement/queryDetail', { data }))

/** Withdraws all of the order income. */
export const insertCustomerSettlement = () =>
  request((api) => api.post('/customerSettlement/insert', { data: {} }))

/** Withdraws all activity rewards. */
export const insertActivitySettlement = () =>
  request((api) => api.post('/activity/common/settle/insert'))
