import { path } from '@/utils/path'
import { existingOrder, type Order, type PayOrderRequest, type WxPayParams } from '../payment'
import { request } from '../request'

export const getCourseOrderInfo = (data: PayOrderRequest & { courseFid: string }) =>
  request((api) =>
    api.post<Order>('/new/course/order/insert', { data }).catch(existingOrder('courseOrderInfo')),
  )

export const getCourseWxPayInfo = (docNo: string, openid?: string) =>
  request<WxPayParams>((api) => api.get(path`/new/course/order/pay/${docNo}/${openid || 'APP'}`))

/** Resolves with a code for the query parameter `shadeCode` in links to the course. */
export const getShareParam = (data: { type: string; shareId: string }) =>
  request<string>((api) => api.post('/share/getShareParam', { data }))

/** Counts a visit through a shared link. */
export const processShare = (data: {
  encryptShareParam: string
  userType: 'LOGIN' | 'TOURIST'
  userId?: string
}) => request((api) => api.post('/share/processShare', { data }))

/** Resolves with the id of the promoter who shared the link, or with an empty string for an unknown code. */
export const getIdentifyRandomStr = (data: { encryptShareParam: string }) =>
  request<string>((api) => api.post('/promotion/share/getIdentifyRandomStr', { data }))

export const processPromotionShare = (data: { identifyRandomStr: string; userType: 'TOURIST' }) =>
  request((api) => api.post('/promotion/share/processShare', { data }))
