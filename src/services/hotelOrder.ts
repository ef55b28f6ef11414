import { path } from '@/utils/path'
import type { Order, PayOrderRequest, WxAppPayParams } from './payment'
import { request } from './request'

/** `body` is the string that the Alipay app needs for a payment. */
export type AlipayOrder = { body: string }

/** Orders the meals and the room of a meeting, to be paid by "tenPay" or "aliPay". */
export const confirmOrder = (data: PayOrderRequest & { meetId: string }) =>
  request<Order>((api) => api.post('/addMealOrder', { data }))

export const getWxPayInfo = (docNo: string) =>
  request<WxAppPayParams | AlipayOrder>((api) => api.get(path`/mealsPay/${docNo}`))

export const cancelPay = (docNo: string) => request((api) => api.get(path`/cancelPay/${docNo}`))

export const getOrderDetail = (id: string) => request((api) => api.get(path`/getOrderDetail/${id}`))
