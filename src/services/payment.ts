/** What a new order says of itself, beside what is bought. */
export type PayOrderRequest = {
  payWay: string
  environment: 'APP_PAY' | 'WX_HTML' | 'NATIVE_HTML'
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
