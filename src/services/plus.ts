/*
 * Sends the requests for a nurse's work on care orders, from certification to visits, income,
 * promotion and deposit. Most requests only hand their reply to the caller; the few that pass
 * request types to `request` also feed the `plus` reducer, which keeps the profile, the skill
 * choices and the counts. Nested records travel as JSON texts: they are stringified before sending
 * and parsed by `readNurseInfo` and `readCareOrder`. Completing a visit chains requests: the order
 * is read, changed, and read again if the change fails.
 */
import { createReducer } from '@reduxjs/toolkit'
import type { RequestConfig } from '@/api/client'
import { parseJson } from '@/utils/json'
import { path } from '@/utils/path'
import { asList, asPage, type Page, type PageQuery } from './page'
import type { Order } from './payment'
import type {
  ActivityRewardRecord,
  AudioRoomAccess,
  BankCard,
  CareOrder,
  CareOrderChange,
  DepositStatus,
  Earnings,
  ExtraFeeOrder,
  IncomeRecord,
  NurseInfo,
  NurseRating,
  PatientRecord,
  PlusStatusCounts,
  Product,
  PromotionOrder,
  PromotionSummary,
  PromotionUser,
  ServiceColumn,
  ServiceRating,
  ServiceStatus,
  SettlementRecord,
  StageRecord,
  StoredFile,
  WorkConfig,
} from './plus.types'
import { actionCreator, type RequestAction, request, requestTypes, type Thunk } from './request'

type Answers = Record<string, unknown>

type PlusState = {
  info: NurseInfo
  /** What a nurse can offer, ready for a choice. */
  skillOptions: { label: string; value: string; icon: string }[]
  /**
   * An empty text until the count has been loaded, which differs from a loaded count of 0.
   */
  count: number | string
  statusCounts: PlusStatusCounts
  /** What waits for her, as the badge shows it. */
  totalCounts: number
  summary: { score: number; orderCount: number }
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
  summary: { score: 0, orderCount: 0 },
}

const GET_NURSE_CERTIFICATION_INFO = requestTypes<NurseInfo | undefined>(
  'plus',
  'GET_NURSE_CERTIFICATION_INFO',
)
const UPDATE_NURSE_INFO = actionCreator<{ payload: NurseInfo }>('plus', 'UPDATE_NURSE_INFO')
const GET_CERTIFICATION_COUNT = requestTypes<number>('plus', 'GET_CERTIFICATION_COUNT')
const GET_SERVICE_COLUMN_LIST_INFO = requestTypes<Page<ServiceColumn>>(
  'plus',
  'GET_SERVICE_COLUMN_LIST_INFO',
)
const GET_NURSE_ORDER = requestTypes<{ score?: number | string; orderCount?: number | string }>(
  'plus',
  'GET_NURSE_ORDER',
)
const GET_BADGE_COUNT = requestTypes<{ statusCounts?: PlusStatusCounts }>('plus', 'GET_BADGE_COUNT')

// Certification and profile --------------------------------------------------------------------

export const getNurseCertificationInfo = () =>
  request((api) => api.get('/nurseDetail/getNurseCertificationInfo'), GET_NURSE_CERTIFICATION_INFO)

export const certification = (data: NurseInfo) =>
  request((api) => api.post('/nurseCert/certification', { data }))

/**
 * Passes no request types, so the stored `info` stays as it was until `updateNurseInfo` or a new
 * `getNurseCertificationInfo` follows.
 */
export const nurseUpdate = (data: NurseInfo) =>
  request((api) => api.post('/nurseDetail/nurseUpdate', { data }))

/** Shows a change that the server has taken, without asking for the whole record again. */
export const updateNurseInfo = (changes: NurseInfo) => UPDATE_NURSE_INFO({ payload: changes })

/**
 * The stored `info` keeps both values as texts, so a changed object must be stringified again
 * before it goes into `nurseUpdate` or `updateNurseInfo`. The fields of the bank card are
 * optional, as there may be no card yet.
 */
export const readNurseInfo = ({ workConfig, bankCardJson }: NurseInfo) => ({
  workConfig: parseJson<WorkConfig>(workConfig, {}),
  bankCard: parseJson<Partial<BankCard>>(bankCardJson, {}),
})

export const getCertificationCount = () =>
  request((api) => api.get('/nurseCert/getCertificationCount'), GET_CERTIFICATION_COUNT)

export const getServiceColumnList = () => {
  // One large page, because the reducer replaces `skillOptions` with the rows of a single reply:
  // loading page by page would leave only the last page. `asPage` supplies the `list` that the
  // reducer maps over, even if the reply is missing.
  const data = { pageIndex: 1, pageSize: 9999 }
  return request(
    (api) =>
      api.post<Page<ServiceColumn>>('/serviceColumn/serviceColumnList', { data }).then(asPage),
    GET_SERVICE_COLUMN_LIST_INFO,
  )
}

/** What patients thought of her. */
export const getNurseList = (data: PageQuery) =>
  request<Page<NurseRating>>((api) => api.post('/nurseDetail/getNurseList', { data }))

// Care orders ----------------------------------------------------------------------------------

export const getNurseOrder = () =>
  request((api) => api.get('/nurseDetail/getNurseOrder'), GET_NURSE_ORDER)

export const getBadgeCount = () =>
  request(
    (api) => api.get('/nurseOrder/getStatisticsList', { cfg: { noLoginPopup: true } }),
    GET_BADGE_COUNT,
  )

export const getNurseOrderList = (data: PageQuery & { serviceStatus?: ServiceStatus | '' }) =>
  request<Page<CareOrder>>((api) => api.post('/nurseOrder/getNurseOrderList', { data }))

/**
 * Gives bare rows, and an empty array for a missing reply. A `count` is dropped, unlike in
 * `getNurseOrderList`, which doesn't reshape its page.
 */
export const getNurseWaitStartList = (data: PageQuery) =>
  request((api) =>
    api.post<CareOrder[]>('/nurseOrder/getNurseWaitStartList', { data }).then(asList),
  )

export const getOrderDetail = (id: string, cfg?: RequestConfig) =>
  request<CareOrder>((api) => api.get(path`/nurseOrder/getOrderDetail/${id}`, { cfg }))

/**
 * Typed as `unknown[]` so that `includes` accepts an order without a status, which then counts as
 * not ended. `satisfies` still makes the compiler check the names.
 */
const FINAL: unknown[] = ['COMPLETE', 'REJECT', 'CANCEL'] satisfies ServiceStatus[]

/** Nothing changes any more about whether a visit takes place, or took place. */
export const hasEnded = ({ serviceStatus }: CareOrder) => FINAL.includes(serviceStatus)

/**
 * Each text gets a fallback of the shape its readers expect: [] for lists of files, {} for
 * records. A field of a parsed record can therefore be absent, and callers have to allow for that.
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

/**
 * Can be the `change` of `changeCareOrder`, with { serviceStatus: 'REJECT' } as `expected`.
 */
export const rejectOrder = (id: string, nurseRejectReason: string) => {
  const data = { id, nurseRejectReason, serviceStatus: 'REJECT' }
  return request((api) => api.post('/nurseOrder/rejectOrder', { data }))
}

/**
 * Changes an order by one of the requests above. Where that fails, perhaps only the answer was lost: the
 * order itself tells whether it is now as `expected`.
 */
export const changeCareOrder =
  (
    id: string,
    change: RequestAction<unknown>,
    expected: Pick<CareOrder, 'serviceStatus' | 'pmhVerifyStatus'>,
  ): Thunk<Promise<void>> =>
  async (dispatch) => {
    // If the answer to a completion is lost but the order now reads COMPLETE, the failure is
    // swallowed and the caller sees success. If the order still reads ARRIVE, the caller gets the
    // failure.
    try {
      await dispatch(change)
    } catch (failure) {
      // A failed second read counts as an empty order. It matches no defined value in `expected`,
      // so the caller gets the failure of the change itself, not that of this read.
      const order = await dispatch(getOrderDetail(id)).catch((): CareOrder => ({}))
      const fields = Object.keys(expected) as (keyof typeof expected)[]
      // Only the fields named in `expected` are compared. An empty `expected` would match any
      // order and hide every failure, so name at least one field that the change sets.
      if (fields.some((field) => order[field] !== expected[field])) throw failure
    }
  }

/** Ends a visit. One that is over stays as it is: what was called off must not become a paid one. */
export const completeOrder =
  (id: string, serviceResult?: string): Thunk<Promise<void>> =>
  async (dispatch) => {
    // Asks the server for the current status instead of relying on what a screen last showed. If
    // this read fails, nothing has been changed.
    const order = await dispatch(getOrderDetail(id))
    // For an order that is already CANCEL, a given `serviceResult` is still saved, but through
    // `updateOrderDetail`, which sends no status. Calling this again after a success likewise only
    // saves the result again, and without a result it sends nothing more.
    if (!hasEnded(order)) {
      const change = changeOrderStatus({ id, serviceStatus: 'COMPLETE', serviceResult })
      await dispatch(changeCareOrder(id, change, { serviceStatus: 'COMPLETE' }))
    } else if (serviceResult) await dispatch(updateOrderDetail(id, { serviceResult }))
  }

/** Files the assessment of the patient, whose `verifyStatus` lets the service go on or not. */
export const pmhVerify = (id: string, report: Answers) => {
  // The answers go out twice, as separate fields and as one text that `readCareOrder` parses
  // later. `id` comes after the spread, so an answer of that name can't replace the order's id.
  // With id "7" and { a: 1 }, the data is { a: 1, id: "7", pmhAssessmentReport: '{"a":1}' }.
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
  // `JSON.stringify(undefined)` returns undefined, not a text, so a part that the caller leaves
  // out isn't sent as an empty record. `completeOrder` depends on this when it passes only
  // `serviceResult`.
  const texts = { nurseRecord: JSON.stringify(nurseRecord), rating: JSON.stringify(rating) }
  const data = { id, ...texts, serviceResult }
  return request((api) => api.post('/nurseOrder/updateOrderDetail', { data }))
}

export const getPatientRecordList = (data: PageQuery & { serverAddressId: string }) =>
  request<Page<PatientRecord>>((api) => api.post('/nurseOrder/getOrderDetailList', { data }))

export const createCareServiceOrder = ({ voucherImg, ...order }: ExtraFeeOrder) => {
  // `voucherImg` is taken out of `order` first, so that only its text form is sent; without a
  // voucher that is an empty text.
  const data = { ...order, voucherImg: voucherImg ? JSON.stringify(voucherImg) : '' }
  return request((api) => api.post('/careServiceOrder/createCareServiceOrder', { data }))
}

/** The products of an order, by its `productIds`. */
export const getProductList = (ids: string) =>
  request((api) => api.post<Product[]>('/customer/product/list', { data: { ids } }).then(asList))

export const getTrtcAuth = (orderId: string, room: string) => {
  const data = { id: orderId, orderDetailId: orderId, roomId: room, channelId: room }
  return request<AudioRoomAccess>((api) => api.post('/nurseOrder/realtimeAudio/trtcAuth', { data }))
}

// Income and withdrawals -----------------------------------------------------------------------

export const getEarnings = () =>
  request<Earnings>((api) => api.post('/nurseOrder/getEarnings', { data: {} }))

/**
 * Activity rewards are separate from order income. This belongs with `getActivityRewardList` and
 * `insertActivitySettlement`, as `getEarnings` does with `getIncomeRecord` and
 * `insertCustomerSettlement`.
 */
export const getActivityEarnings = () =>
  request<Earnings>((api) => api.post('/activity/common/settle/getEarnings'))

export const getIncomeRecord = (data: PageQuery) =>
  request<Page<IncomeRecord>>((api) => api.post('/nurseOrder/getEarningsList', { data }))

export const getActivityRewardList = (data: PageQuery) =>
  request<Page<ActivityRewardRecord>>((api) => api.post('/activity/common/join/list', { data }))

export const getWithdrawalRecord = (data: PageQuery) =>
  request<Page<SettlementRecord>>((api) => api.post('/customerSettlement/queryList', { data }))

export const getWithdrawalDetail = (data: { id: string }) =>
  request<SettlementRecord>((api) => api.post('/customerSettlement/queryDetail', { data }))

/** Withdraws all of the order income. */
export const insertCustomerSettlement = () =>
  request((api) => api.post('/customerSettlement/insert', { data: {} }))

/** Withdraws all activity rewards. */
export const insertActivitySettlement = () =>
  request((api) => api.post('/activity/common/settle/insert'))

// Promotion and deposit ------------------------------------------------------------------------

const getMyCareObject = <Result>(data: Partial<PageQuery> & { detailType?: 'user' | 'order' }) =>
  request<Result>((api) => api.post('/promotion/share/getMyCareObject', { data }))

/**
 * One address serves the totals, the users and the orders. Without a `detailType` the reply is
 * read as the totals; the type argument is only a promise to the compiler and checks nothing at
 * run time.
 */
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
    // The status may come as an object or as JSON text. Both leave here as an object, so callers
    // needn't tell them apart.
    return typeof reply === 'string' ? parseJson<DepositStatus>(reply, {}) : reply
  })

export const packagePay = (data: Pick<DepositStatus, 'joinName' | 'cellPhone' | 'remarks'> = {}) =>
  request<Order>((api) => api.post('/networkUser/packagePay', { data }))

/**
 * CANCEL, COMPLETE and REJECT are left out of the badge. Counts of 1, 2, 0, 3 and 1 give 7; if
 * `evaluate` is missing, `Number(undefined)` makes the sum NaN, and `|| 0` turns that into 0. A
 * null counts as 0 and leaves the other counts standing.
 */
const badgeCounts = ['ARRIVE', 'WAIT', 'CONFIRM', 'evaluate', 'notification'] as const

/** A badge that misses one of its counts shows none. */
const badgeOf = (counts: PlusStatusCounts) =>
  badgeCounts.reduce((sum, name) => sum + Number(counts[name]), 0) || 0

/**
 * Requests change this state only when they succeed, so after a failure the screens keep the last
 * loaded values.
 */
export const plus = createReducer(initialState, (on) => {
  on.addCase(GET_NURSE_CERTIFICATION_INFO.success, (state, { result }) => {
    // Without a record, `info` becomes an empty object, because `Object.assign` in the next case
    // would throw on undefined.
    state.info = result ?? {}
  })
  on.addCase(UPDATE_NURSE_INFO, (state, { payload }) => {
    // Merges only the top level: a new `workConfig` text replaces the old one whole, and a field
    // passed as undefined overwrites the stored value. Changing `state` in place is fine here,
    // since `createReducer` hands out an Immer draft.
    Object.assign(state.info, payload)
  })
  on.addCase(GET_CERTIFICATION_COUNT.success, (state, { result }) => {
    state.count = result
  })
  on.addCase(GET_SERVICE_COLUMN_LIST_INFO.success, (state, { result }) => {
    // The name is both label and value, so a choice yields the column's name, not an id.
    state.skillOptions = result.list.map(({ columnName, iconUrl }) => ({
      label: columnName,
      value: columnName,
      icon: iconUrl,
    }))
  })
  on.addCase(GET_NURSE_ORDER.success, (state, { result }) => {
    const { score, orderCount } = result
    // Turns texts into numbers: "4.8" becomes 4.8, while a missing or unreadable value becomes 0
    // instead of NaN.
    state.summary = { score: Number(score) || 0, orderCount: Number(orderCount) || 0 }
  })
  on.addCase(GET_BADGE_COUNT.success, (state, { result }) => {
    // A reply without counts clears the earlier ones, so single counts may then be undefined. Set
    // this before the total, which is computed from it and becomes 0 in that case.
    state.statusCounts = result.statusCounts ?? {}
    state.totalCounts = badgeOf(state.statusCounts)
  })
})
