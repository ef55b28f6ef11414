import { Platform } from 'react-native'
import { useNavigation } from '@/hooks/useNavigation'
import { useSubmit } from '@/hooks/useSubmit'
import { useWxPay } from '@/hooks/useWxPay'
import { isWeapp } from '@/platform/browser'
import { openToReturn } from '@/platform/webPage'
import { isWeChatInstalled } from '@/platform/weChat'
import { changeOrder } from '@/services/order'
import { getFubeiPage, getPayInfo } from '@/services/order/orders'
import { OrderPayStatus, type PayWay, type WebPayType } from '@/services/payment'
import { useDispatch } from '@/store'
import { isWebAddress } from '@/utils/links'
import { toast } from '../Toast/toasts'
import { payOnce } from './payments'

type OrderToPay = {
  docNo: string
  payWay: PayWay
  type: WebPayType
  id: string
  /** For a bank transfer. The user pays outside the app, and uploads the voucher in this form. */
  openVoucherForm: () => void
  onSuccess: () => void
  /** Loads the order again. Also called if the outcome of the payment is unknown. */
  onFailure: () => unknown
}

export function usePayOrder({
  docNo,
  payWay,
  openVoucherForm,
  onSuccess,
  onFailure,
  ...order
}: OrderToPay) {
  const dispatch = useDispatch()
  const { isFocused } = useNavigation()
  // A paid order isn't loaded again: the server may still return it as unpaid.
  const { wxPay } = useWxPay((isPaid) => isPaid || onFailure())

  function succeed() {
    dispatch(changeOrder({ order: { docNo, payStatus: OrderPayStatus.PAY_SUCCESS } }))
    onSuccess()
  }

  async function payByFubei() {
    if (!(await isWeChatInstalled())) toast.show('您的设备上未检测到微信客户端')
    const page = await dispatch(getFubeiPage(docNo))
    if (!page || !isWebAddress(page)) throw {}
    if (!isFocused()) return
    await payOnce({ ...order, docNo }, async () => {
      openToReturn(page)
      // The provider doesn't tell this page whether the user has paid.
      return undefined
    })
  }

  const { submit: pay, isBusy: isPaying } = useSubmit(async () => {
    if (!docNo) throw { msg: '订单号为空，请重新下单' }
    if (payWay === 'tenPay') {
      const getParams = () => dispatch(getPayInfo(docNo))
      await wxPay({ ...order, docNo, getPayInfo: getParams, onSuccess: succeed })
    } else if (payWay === 'transfer') openVoucherForm()
    else if (payWay === 'fubeiPay' && Platform.OS === 'web' && !isWeapp()) await payByFubei()
    else throw { msg: '此处不支持该支付方式，请取消订单后重新选择' }
  }, '支付有误')

  return { pay, isPaying }
}
