import { parseJson } from '@/utils/json'
import { path } from '@/utils/path'
import { pick } from '@/utils/pick'
import type { MeetInfo } from './meet/types'
import { withNumbers } from './numbers'
import { asPageOf, type DataScope, type Page, type PageQuery } from './page'
import { request } from './request'
import type { ArticleQuery, ScienceListItem } from './science'

/** A person or an organisation that invoices are made out to. */
export type InvoiceTitleRecord = {
  id: string
  userId?: string
  invoiceTitle: string
  taxNo: string
  address?: string
  cell?: string
  bank?: string
  /** The number of the bank account. */
  cardNo?: string
}

export type InvoiceRecord = {
  id: string
  invoiceTitle: string
  invoiceCode?: string
  invoiceNo?: string
  invoiceAmount: number
  invoiceDate?: string
  /** 1 issued, 2 not issued yet. */
  invoiceStatus: number
  invoicePdf?: string
  invoiceDocNo: string
}

/** "N" not used yet, "Y" used, "S" expired. */
type CouponStatus = 'N' | 'Y' | 'S'

export type Coupon = {
  id: string
  couponName: string
  /** 1 for meetings, 2 for courses, 3 for the membership. */
  businessType: number
  endDate: string
  price?: number
  /** "1": the price is multiplied by `discountRatio`, such as 0.85. "2": `discountAmount` is deducted. */
  discountType: string
  discountRatio?: number
  discountAmount?: string
  /** The largest amount that a `discountRatio` can deduct. */
  maxDiscountAmount?: string
  description?: string
  isUsed?: CouponStatus
}

export type NoticeMessage = {
  id: string
  /** "system", "server" or "custom"; anything else is internal mail. */
  msgType?: string
  content: string
  fillDate: string
  isRead?: boolean
}

export type PromotionInfo = {
  userName?: string
  batchNo?: string
  loginCount?: number
  registerCount?: number
  courseOrderCount?: number
  vipOrderCount?: number
}

/** Money that a hospital gives to new customers. `data` may be a record or its JSON text. */
type RedPacket = { name?: string; data?: string | Partial<RedPacketTerms> }

/** An amount in yuan, how many times a day it is given, and for how many days it is valid. */
type RedPacketTerms = { fixedMoney: number; dailyTimes: number; validDayNum: number }

export const redPacketTerms = ({ data }: RedPacket): RedPacketTerms => ({
  fixedMoney: 0,
  dailyTimes: 1,
  validDayNum: 7,
  ...(typeof data === 'string' ? parseJson<Partial<RedPacketTerms>>(data, {}) : data),
})

// Invoices -------------------------------------------------------------------------------------

export const getTitleList = (data: PageQuery) =>
  request<Page<InvoiceTitleRecord>>((api) => api.post('/mUserTitle/titles', { data }))

export const getTitleDetail = (id: string) =>
  request<InvoiceTitleRecord>((api) => api.get(path`/mUserTitle/getMUserTitleById/${id}`))

const TITLE_FIELDS = ['address', 'bank', 'cardNo', 'cell', 'invoiceTitle', 'taxNo'] as const

export const addTitle = (title: Omit<InvoiceTitleRecord, 'id'>) =>
  request((api) => api.post('/mUserTitle/addMUserTitle', { data: pick(title, TITLE_FIELDS) }))

export const editTitle = (title: InvoiceTitleRecord) => {
  const data = pick(title, ['id', 'userId', ...TITLE_FIELDS])
  return request((api) => api.post('/mUserTitle/editMUserTitle', { data }))
}

export const deleteTitle = (id: string) =>
  request((api) => api.get(path`/mUserTitle/deleteMUserTitle/${id}`))

/** `invoiceStatus` as in `InvoiceRecord`, empty for all. */
export const getInvoicesList = (data: PageQuery & { invoiceStatus: number | '' }) =>
  request((api) => api.post<Page<InvoiceRecord>>('/user/invoices', { data }).then(asInvoices))

const asInvoices = asPageOf((invoice: InvoiceRecord) => withNumbers(invoice, ['invoiceStatus']))

export const sendInvoice = (data: { invoiceDocNo: string; email: string }) =>
  request((api) => api.post('/user/sendInvoice', { data }))

// Coupons, meetings and favourites -------------------------------------------------------------

export const getCouponList = (data: PageQuery & { userId?: string; isUsed: CouponStatus }) =>
  request<Page<Coupon>>((api) => api.post('/userCoupon/list', { data }))

export const getMeetingList = (data: PageQuery & { dataType: DataScope }) =>
  request<Page<MeetInfo>>((api) => api.post('/user/myMeets', { data }))

/** The user's favourite articles. */
export const getHealthScienceCollect = ({ articleType, ...query }: ArticleQuery) => {
  const data = { ...query, articalType: articleType }
  return request<Page<ScienceListItem & { articalType?: string }>>((api) =>
    api.post('/healthScienceCollect/healthScienceCollects', { data }),
  )
}

// Messages -------------------------------------------------------------------------------------

export const getNoticeMessages = (data: PageQuery) =>
  request<Page<NoticeMessage>>((api) => api.post('/user/noticeMessages', { data }))

export const getNoticeMessageDetail = (id: string) =>
  request<NoticeMessage>((api) => api.get(path`/user/noticeMessage/${id}`))

export const markAllNoticeMessagesRead = () =>
  request((api) => api.post('/user/markNoticeMessagesRead'))

export const markNoticeMessagesRead = (data: object) =>
  request((api) => api.post('/user/markNoticeMessagesRead', { data }))

export const getUnreadCount = () =>
  request<number>((api) => api.get('/user/getUnreadCount', { cfg: { noLoginPopup: true } }))

// Promoters ------------------------------------------------------------------------------------

export const applyPromoter = () => request((api) => api.post('/promotion/share/applyShareUser'))

/** Resolves with the promoter's link, and with nothing for other users. */
export const getPromoterQrcode = () =>
  request<string | undefined>((api) => api.get('/promotion/share/myPromotionShareLink'))

export const isPromoter = () =>
  request(async (api) => {
    const link = await api.get('/promotion/share/myPromotionShareLink')
    return typeof link === 'string' && link !== ''
  })

export const getPromotionInfo = () =>
  request(
    async (api) => (await api.get<PromotionInfo | undefined>('/promotion/share/getMyObject')) ?? {},
  )

/** Resolves with a PNG picture of the code that opens the mini program for this user. */
export const getMiniProgramShareLink = (id: string) =>
  request<ArrayBuffer>((api) =>
    api.post('/promotion/share/miniProgramShareLink', {
      data: { id },
      responseType: 'arraybuffer',
    }),
  )

export const getHospitalRedPacket = () =>
  request<RedPacket | undefined>((api) => api.post('/customer/red/packet/getHospitalRedPacket'))
