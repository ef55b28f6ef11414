import { payByWeChat } from '@/platform/weChat'
import type { WxAppPayParams } from '@/services/payment'
import { toast } from './Toast/toasts'

/**
 * Opens the WeChat app for a payment. Resolves with whether the user has paid, or with undefined if WeChat
 * doesn't say. If the user hasn't paid, a toast shows the reason.
 */
export async function wxPay(params: WxAppPayParams): Promise<boolean | undefined> {
  const { partnerid, prepayid, noncestr, timestamp, sign } = params
  try {
    const result = await payByWeChat({
      partnerId: partnerid,
      prepayId: prepayid,
      nonceStr: noncestr,
      // The native module accepts only a string.
      timeStamp: String(timestamp),
      sign,
    })
    if (result === 0) return true
    if (result === undefined) {
      toast.show('未收到支付结果，请稍后查看订单')
      return undefined
    }
    toast.show(result === -2 ? '您取消了支付' : '支付失败')
  } catch (error) {
    toast.show(`微信支付有误，${(error as Error).message}`)
  }
  return false
}
