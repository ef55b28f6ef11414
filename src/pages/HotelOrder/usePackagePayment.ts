import { useDialog } from '@/components/Modal/dialog'
import { payOnce } from '@/components/Order/payments'
import { toast } from '@/components/Toast/toasts'
import { wxPay } from '@/components/wxPay'
import { hasAlipay, payByAlipay } from '@/platform/alipay'
import { isWeChatInstalled } from '@/platform/weChat'
import { navigateByRoot } from '@/routes/rootNavigation'
import { type AlipayOrder, confirmOrder, getWxPayInfo } from '@/services/hotelOrder'
import type { WxAppPayParams } from '@/services/payment'
import { useDispatch } from '@/store'

const PAID = 9000
const REFUSALS: Record<number, string | undefined> = { 6001: '您取消了支付', 4000: '支付失败' }

async function payWithAlipay({ body }: AlipayOrder): Promise<boolean | undefined> {
  const result = await payByAlipay(body)
  if (result === PAID) return true
  const refusal = REFUSALS[result]
  toast.show(refusal ?? '未收到支付结果，请稍后查看订单')
  return refusal ? false : undefined
}

const ways = {
  tenPay: {
    isAvailable: isWeChatInstalled,
    missing: '您的设备上未检测到微信客户端',
    pay: (info: object) => wxPay(info as WxAppPayParams),
  },
  aliPay: {
    isAvailable: async () => hasAlipay(),
    missing: '当前版本不支持支付宝',
    pay: (info: object) => payWithAlipay(info as AlipayOrder),
  },
}

/** Orders the package for a meeting, takes the payment and shows its result. */
export function usePackagePayment() {
  const dispatch = useDispatch()
  const { showAlert } = useDialog()

  return async function pay(meetId: string, payWay: keyof typeof ways) {
    const way = ways[payWay]
    if (!(await way.isAvailable())) return toast.show(way.missing)
    const { docNo } = await dispatch(confirmOrder({ meetId, payWay, environment: 'APP_PAY' }))
    const info = await dispatch(getWxPayInfo(docNo))
    if (!(await payOnce({ type: 'MEAL', id: meetId }, () => way.pay(info)))) return
    showAlert({
      type: 'ok',
      title: '支付成功',
      info: '住宿套餐已预订',
      okText: '查看会议',
      onOk: () => void navigateByRoot('Meet', { screen: 'MeetDetail', params: { id: meetId } }),
    })
  }
}
