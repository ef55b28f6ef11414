import { Platform } from 'react-native'
import type { Failure } from '@/api/failure'
import { isWeapp, isWeChat } from '@/platform/browser'

/** "fubeiPay" is a provider whose page offers WeChat, Alipay and UnionPay. */
export type PayWay = 'tenPay' | 'aliPay' | 'transfer' | 'unionPay' | 'fubeiPay'

type PayEnvironment = 'APP_PAY' | 'WX_WEAPP' | 'WX_HTML' | 'NATIVE_HTML'

export function payEnvironment(): PayEnvironment {
  if (Platform.OS !== 'web') return 'APP_PAY'
  if (isWeapp()) return 'WX_WEAPP'
  return isWeChat() ? 'WX_HTML' : 'NATIVE_HTML'
}

/** Despite their names, "activeOrder" is for memberships, and "memberOrder" for what a campaign sells. */
export type OrderType = 'meetOrder' | 'courseOrder' | 'activeOrder' | 'memberOrder'

/** "memberOrder" is something that a campaign sells. */
export type OrderItemType = 'MEETING' | 'COURSE' | 'LIVE' | 'VIP' | 'memberOrder'

export const OrderPayStatus = {
  PAY_WAIT: 1,
  PAY_SUCCESS: 2,
  PAY_FAIL: 3,
  PAY_OVERTIME: 4,
  PAY_CANCEL: 5,
} as const
export type OrderPayStatus = (typeof OrderPayStatus)[keyof typeof OrderPayStatus]

/** The voucher of a bank transfer: 0 missing, 1 under review, 2 uploaded, 3 refused. */
export type TransferVerifyStatus = 0 | 1 | 2 | 3

/** What can be paid for on the payment page of the web build. */
export type WebPayType = 'MEETING' | 'WEBCAST' | 'COURSE' | 'VIP' | 'QUESTION' | 'HOTEL'

export type PayOrderRequest = {
  payWay: PayWay
  environment: PayEnvironment
  /** The promoter whose link led to the order. */
  identifyRandomStr?: string
  /** 2 for a course package of a campaign. */
  payType?: number
  userShareId?: string
  /** Only for memberships: "Y" for a group purchase, "N" for a single one. */
  isGroupon?: string
  grouponConfigId?: string
  grouponId?: string
}

/** `docNo` is the number of the order. */
export type Order = {
  docNo: string
  /** The user made this order earlier and hasn't paid it. `agreeToPay` asks before it is paid now. */
  isEarlier?: boolean
  /** What an earlier order costs, in yuan. */
  amount?: number | string
}

/**
 * Returns the order that the user hasn't paid yet, if the server has refused a new one for that reason (code
 * 98). `name` is the field of the response that contains the unpaid order.
 */
export const existingOrder =
  (name: 'courseOrderInfo' | 'oldOrderInfo') =>
  (failure: Failure): Order => {
    const orders = failure.data as Record<string, Order | undefined> | undefined
    const order = failure.code === 98 && orders?.[name]
    if (!order) throw failure
    return { ...order, isEarlier: true }
  }

export type WxAppPayParams = {
  partnerid: string
  prepayid: string
  package: string
  noncestr: string
  timestamp: string
  sign: string
}

export type WxWebPayParams = {
  appId: string
  timeStamp: string
  nonceStr: string
  package: string
  signType: string
  paySign: string
}

export type WxPayParams = WxAppPayParams | WxWebPayParams
