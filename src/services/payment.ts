import { Platform } from 'react-native'
import type { Failure } from '@/api/failure'
import { isWeapp, isWeChat } from '@/platform/browser'

/**
 * By WeChat, by Alipay, by a bank transfer that a voucher proves, by UnionPay, or on the page of a
 * provider that takes all three.
 */
export type PayWay = 'tenPay' | 'aliPay' | 'transfer' | 'unionPay' | 'fubeiPay'

/** Where an order is made: in the apps, a mini program, WeChat's browser, another one. */
type PayEnvironment = 'APP_PAY' | 'WX_WEAPP' | 'WX_HTML' | 'NATIVE_HTML'

export function payEnvironment(): PayEnvironment {
  if (Platform.OS !== 'web') return 'APP_PAY'
  if (isWeapp()) return 'WX_WEAPP'
  return isWeChat() ? 'WX_HTML' : 'NATIVE_HTML'
}

/** The family of an order: of a meeting or webcast, a course or question bank, and two more. */
export type OrderType = 'meetOrder' | 'courseOrder' | 'activeOrder' | 'memberOrder'

/** What was bought; "memberOrder" in a campaign. */
export type OrderItemType = 'MEETING' | 'COURSE' | 'LIVE' | 'VIP' | 'memberOrder'

export const OrderPayStatus = {
  PAY_WAIT: 1,
  PAY_SUCCESS: 2,
  PAY_FAIL: 3,
  PAY_OVERTIME: 4,
  PAY_CANCEL: 5,
} as const
export type OrderPayStatus = (typeof OrderPayStatus)[keyof typeof OrderPayStatus]

/** The review of a transfer's voucher: 0 none yet, 1 under way, 2 handed in, 3 refused. */
export type TransferVerifyStatus = 0 | 1 | 2 | 3

/** What the web build's payment page can take money for. */
export type WebPayType = 'MEETING' | 'WEBCAST' | 'COURSE' | 'VIP' | 'QUESTION' | 'HOTEL'

/** What a new order says of itself, beside what is bought. */
export type PayOrderRequest = {
  payWay: PayWay
  environment: PayEnvironment
  /** The promoter whose link led to the order. */
  identifyRandomStr?: string
  /** 2 for a course package of a campaign. */
  payType?: number
  userShareId?: string
  /** Memberships bought together: "Y" for a group, "N" for one alone. */
  isGroupon?: string
  grouponConfigId?: string
  grouponId?: string
}

/** An order to be paid; payments name it by `docNo`. */
export type Order = {
  docNo: string
  /** She made it earlier and hasn't paid it yet. `agreeToPay` asks her before it is paid. */
  isEarlier?: boolean
  /** What an earlier order costs, in yuan. */
  amount?: number | string
}

/** What was ordered before and not yet paid is refused with code 98; that order comes as `name`. */
export const existingOrder =
  (name: 'courseOrderInfo' | 'oldOrderInfo') =>
  (failure: Failure): Order => {
    const orders = failure.data as Record<string, Order | undefined> | undefined
    const order = failure.code === 98 && orders?.[name]
    if (!order) throw failure
    return { ...order, isEarlier: true }
  }

/** What the WeChat app needs to take a payment, in the spelling of its server. */
export type WxAppPayParams = {
  partnerid: string
  prepayid: string
  package: string
  noncestr: string
  timestamp: string
  sign: string
}

/** The same for a payment inside WeChat's browser. */
export type WxWebPayParams = {
  appId: string
  timeStamp: string
  nonceStr: string
  package: string
  signType: string
  paySign: string
}

/** What WeChat needs to take a payment, as an app or as a browser. */
export type WxPayParams = WxAppPayParams | WxWebPayParams
