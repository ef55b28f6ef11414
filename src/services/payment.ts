import type { Failure } from '@/api/failure'

/** Where an order is paid: in the apps, in WeChat's browser, in another one. */
export type PayEnvironment = 'APP_PAY' | 'WX_HTML' | 'NATIVE_HTML'

/** What a new order says of itself, beside what is bought. */
export type PayOrderRequest = {
  payWay: string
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

/** A created order; payments name it by `docNo`. */
export type Order = { docNo: string }

/**
 * What was ordered before and not yet paid is refused with code 98. The earlier order comes along
 * under `name`, and the payment goes on with it.
 */
export const existingOrder =
  (name: 'courseOrderInfo' | 'oldOrderInfo') =>
  (failure: Failure): Order => {
    const orders = failure.data as Record<string, Order | undefined> | undefined
    const order = failure.code === 98 && orders?.[name]
    if (!order) throw failure
    return order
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
