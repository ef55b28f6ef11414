/*
 * Reads care orders and moves them through their statuses. `changeOrderStatus`, `rejectOrder`,
 * `pmhVerify` and `updateOrderDetail` only describe one request; `changeCareOrder` wraps such a
 * request and reloads the order when it fails, and `completeOrder` builds on both. Nested values
 * travel as JSON text: `readCareOrder` parses them, and the sending functions turn them back into
 * text. Nothing is kept in the store, so callers work with the resolved values.
 */
import type { RequestConfig } from '@/api/client'
import { existing } from '@/api/failure'
import { parseJson } from '@/utils/json'
import { path } from '@/utils/path'
import { asList, type Page, type PageQuery } from '../page'
import { type RequestAction, request, type Thunk } from '../request'
import type {
  AudioRoomAccess,
  CareOrder,
  CareOrderChange,
  ExtraFeeOrder,
  PatientRecord,
  Product,
  ServiceRating,
  ServiceStatus,
  StageRecord,
  StoredFile,
} from './types'

type Answers = Record<string, unknown>

export const getNurseOrderList = (data: PageQuery & { serviceStatus?: ServiceStatus | '' }) =>
  request<Page<CareOrder>>((api) => api.post('/nurseOrder/getNurseOrderList', { data }))

export const getNurseWaitStartList = (data: PageQuery) =>
  request((api) =>
    api.post<CareOrder[]>('/nurseOrder/getNurseWaitStartList', { data }).then(asList),
  )

export const getOrderDetail = (id: string, cfg?: RequestConfig) =>
  request(async (api) => {
    const order = await api.get<CareOrder>(path`/nurseOrder/getOrderDetail/${id}`, { cfg })
    return existing(order, '订单不存在')
  })

/**
 * Typed as unknown[] so that `includes` accepts a missing status, while `satisfies` still checks
 * the spelling. An order without a status counts as not ended.
 */
const FINAL: unknown[] = ['COMPLETE', 'REJECT', 'CANCEL'] satisfies ServiceStatus[]

export const hasEnded = ({ serviceStatus }: CareOrder) => FINAL.includes(serviceStatus)

/**
 * The second argument of each call is the fallback for unreadable text: [] for lists and {} for
 * records, so callers can read the result without a check.
 */
export const readCareOrder = (order: CareOrder) => ({
  introduceFile: parseJson<StoredFile[]>(order.introduceFile, []),
  pmhImageUrl: parseJson<StoredFile[]>(order.pmhImageUrl, []),
  pmhAttachUrl: parseJson<StoredFile[]>(order.pmhAttachUrl, []),
  collectInfo: parseJson<Answers>(order.collectInfo, {}),
  pmhAssessmentReport: parseJson<Answers>(order.pmhAssessmentReport, {}),
  nurseRecord: parseJson<Answers>(order.nurseRecord, {}),
  beforeNurseRecord: parseJson<StageRecord>(order.beforeNurseRecord, {}),
  inNurseRecord: parseJson<StageRecord>(order.inNurseRecord, {}),
  afterNurseRecord: parseJson<StageRecord>(order.afterNurseRecord, {}),
  rating: parseJson<Partial<ServiceRating>>(order.rating, {}),
})

export const changeOrderStatus = (data: CareOrderChange) =>
  request((api) => api.post('/nurseOrder/changeOrderStatus', { data }))

export const rejectOrder = (id: string, nurseRejectReason: string) => {
  const data = { id, nurseRejectReason, serviceStatus: 'REJECT' }
  return request((api) => api.post('/nurseOrder/rejectOrder', { data }))
}

/**
 * Runs `change`, a request that changes an order. If it fails but the order is now as `expected`, only the
 * response was lost.
 */
export const changeCareOrder =
  (
    id: string,
    change: RequestAction<unknown>,
    expected: Pick<CareOrder, 'serviceStatus' | 'pmhVerifyStatus'>,
  ): Thunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await dispatch(change)
    } catch (failure) {
      // If the reload fails too, the empty order matches none of the expected values, so the
      // caller gets the first failure and not the second.
      const order = await dispatch(getOrderDetail(id)).catch((): CareOrder => ({}))
      const fields = Object.keys(expected) as (keyof typeof expected)[]
      // One differing field is enough to rethrow. With REJECT expected and ARRIVE reloaded, the
      // failure goes on to the caller. `expected` must name at least one field, since with {} each
      // failure would pass as success.
      if (fields.some((field) => order[field] !== expected[field])) throw failure
    }
  }

/** Returns whether the visit is completed. A cancelled one stays cancelled: it must not be paid for. */
export const completeOrder =
  (id: string, serviceResult?: string): Thunk<Promise<boolean>> =>
  async (dispatch) => {
    // The order is loaded first because its status may have changed since the caller last saw it.
    const order = await dispatch(getOrderDetail(id))
    if (hasEnded(order)) {
      // An ended order keeps its status, but the pictures are still added to it, even if it was
      // cancelled.
      if (serviceResult) await dispatch(updateOrderDetail(id, { serviceResult }))
      return order.serviceStatus === 'COMPLETE'
    }
    const change = changeOrderStatus({ id, serviceStatus: 'COMPLETE', serviceResult })
    // Resolves even when only the response got lost. A real failure rejects, so false is returned
    // solely for an order that had already ended otherwise.
    await dispatch(changeCareOrder(id, change, { serviceStatus: 'COMPLETE' }))
    return true
  }

/** Submits the assessment of the patient. With `verifyStatus` "Y" in the `report`, the visit can go on. */
export const pmhVerify = (id: string, report: Answers) => {
  // `id` comes after the answers so that an answer named "id" can't replace the id of the order.
  // The JSON text still contains that answer.
  const data = { ...report, id, pmhAssessmentReport: JSON.stringify(report) }
  return request((api) => api.post('/nurseOrder/pmhVerify', { data }))
}

export const updateOrderDetail = (
  id: string,
  {
    nurseRecord,
    rating,
    serviceResult,
  }: { nurseRecord?: Answers; rating?: ServiceRating; serviceResult?: string },
) => {
  // `JSON.stringify` returns undefined for a part that wasn't passed, so no text such as "null" or
  // "{}" is sent in its place.
  const texts = { nurseRecord: JSON.stringify(nurseRecord), rating: JSON.stringify(rating) }
  const data = { id, ...texts, serviceResult }
  return request((api) => api.post('/nurseOrder/updateOrderDetail', { data }))
}

export const getPatientRecordList = (data: PageQuery & { serverAddressId: string }) =>
  request<Page<PatientRecord>>((api) => api.post('/nurseOrder/getOrderDetailList', { data }))

export const createCareServiceOrder = ({ voucherImg, ...order }: ExtraFeeOrder) => {
  // The answers of the form are sent as fields of their own; only the vouchers are turned into
  // text.
  const data = { ...order, voucherImg: voucherImg ? JSON.stringify(voucherImg) : '' }
  return request((api) => api.post('/careServiceOrder/createCareServiceOrder', { data }))
}

/** `ids` are the `productIds` of an order. */
export const getProductList = (ids: string) =>
  request((api) => api.post<Product[]>('/customer/product/list', { data: { ids } }).then(asList))

export const getTrtcAuth = (orderId: string, room: string) => {
  // The endpoint takes the order id and the room under two names each.
  const data = { id: orderId, orderDetailId: orderId, roomId: room, channelId: room }
  return request<AudioRoomAccess>((api) => api.post('/nurseOrder/realtimeAudio/trtcAuth', { data }))
}
