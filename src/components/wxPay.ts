import { payByWeChat } from '@/platform/weChat'
import type { WxAppPayParams } from '@/services/payment'
import { toast } from './Toast/toasts'

/**
 * Takes a payment in the WeChat app. Answers whether she has paid, with nothing where nobody knows, and
 * tells her why not.
 */
export async function wxPay(params: WxAppPayParams): Promise<boolean | undefined> {
  const { partnerid, prepayid, noncestr, timestamp, sign } = params
  try {
    const result = await payByWeChat({
      partnerId: partnerid,
      prepayId: prepayid,
      nonceStr: noncestr,
      // The native module takes only a text.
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
