import { createReducer } from '@reduxjs/toolkit'
import { Platform } from 'react-native'
import type { RequestConfig } from '@/api/client'
import { isUnanswered } from '@/api/failure'
import { path } from '@/utils/path'
import { asList } from './page'
import type { Order, PayOrderRequest, WxPayParams } from './payment'
import { request, requestTypes } from './request'

export type VipInfo = {
  /** "Y" for a member. */
  vipStatus?: string
  vipType?: string
  vipName?: string
  /** The last day of the membership. */
  endDate?: string
  /** "Y": a year costs `discountMoney` instead of `yearMoney`. */
  hasDiscount?: string
  discountMoney?: number
  yearMoney?: number
}

/** What a year costs the user; undefined if the server sends no price. */
export const priceOf = ({ hasDiscount, discountMoney, yearMoney }: VipInfo) =>
  Number(hasDiscount === 'Y' ? discountMoney : yearMoney) || undefined

export type VipType = {
  vipType: string
  money: number
  hasDiscount?: string
  discountMoney?: number
}

type VipState = {
  /** Undefined until the server has answered. */
  vipInfo?: VipInfo
  vipTypes: VipType[]
  vipTypeDetail: Partial<VipType>
}
const initialState: VipState = { vipTypes: [], vipTypeDetail: {} }

export const GET_VIP_INFO = requestTypes<{ vipInfo?: VipInfo }>('vip', 'GET_VIP_INFO')
const GET_VIP_TYPES = requestTypes<VipType[]>('vip', 'GET_VIP_TYPES')
const GET_VIP_TYPE_DETAIL = requestTypes<VipType>('vip', 'GET_VIP_TYPE_DETAIL')

export const getVipInfo = (cfg?: RequestConfig) =>
  request((api) => api.get('/vipCenter/vipInfo', { cfg }), GET_VIP_INFO)

export const getVipTypes = () =>
  request((api) => api.post('/vipType/getAllVipType', { data: {} }), GET_VIP_TYPES)

export const getVipTypeDetail = (data: { vipType: string }) =>
  request((api) => api.post('/vipType/getVipType', { data }), GET_VIP_TYPE_DETAIL)

export const getVipOrderInfo = (data: PayOrderRequest & { vipType: string }) =>
  request<Order>((api) => api.post('/vipPay/addVipPay', { data }))

export const getVipWxPayInfo = (docNo: string, openid = '') =>
  request<WxPayParams>((api) =>
    api.get(
      Platform.OS === 'web' ? path`/vipPay/pay/${docNo}/${openid}` : path`/vipPay/h5pay/${docNo}`,
    ),
  )

/** Starts a free trial of the membership. */
export const checkInvestCode = (data: { investCode: string }) =>
  request((api) => api.post('/vipCenter/checkInvestCode', { data }))

export const vip = createReducer(initialState, (on) => {
  on.addCase(GET_VIP_INFO.success, (state, { result }) => {
    state.vipInfo = result?.vipInfo ?? {}
  })
  // A user whom the server refuses counts as no member. A lost response says nothing about her.
  on.addCase(GET_VIP_INFO.failure, (state, { error }) => {
    if (!isUnanswered(error)) state.vipInfo = {}
  })
  on.addCase(GET_VIP_TYPES.success, (state, { result }) => {
    state.vipTypes = asList(result)
  })
  on.addCase(GET_VIP_TYPE_DETAIL.success, (state, { result }) => {
    state.vipTypeDetail = result ?? {}
  })
})
