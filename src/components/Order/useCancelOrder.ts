import { useSubmit } from '@/hooks/useSubmit'
import { changeOrder } from '@/services/order'
import { cancelCoursePay, cancelPay, cancelVipPay } from '@/services/order/orders'
import { OrderPayStatus, type OrderType } from '@/services/payment'
import { useDispatch } from '@/store'
import { useDialog } from '../Modal/dialog'
import { toast } from '../Toast/toasts'

/** Although the names suggest otherwise, these are the requests that the server expects. */
const requests = {
  meetOrder: cancelPay,
  courseOrder: cancelVipPay,
  memberOrder: cancelCoursePay,
  /** The server can't cancel orders of this type. */
  activeOrder: undefined,
}

export function useCancelOrder(
  docNo: string,
  orderType: OrderType | undefined,
  onCancelled: () => void,
  /** Has to load the order again: it may be cancelled in spite of the failure, or it may have been paid. */
  onFailure: () => unknown,
) {
  const dispatch = useDispatch()
  const { showConfirm } = useDialog()

  const { submit: cancel, isBusy: isCancelling } = useSubmit(async (request: typeof cancelPay) => {
    await dispatch(request(docNo))
    dispatch(changeOrder({ order: { docNo, payStatus: OrderPayStatus.PAY_CANCEL } }))
    onCancelled()
  }, '取消失败')

  function askToCancel() {
    const request = orderType && requests[orderType]
    if (!request) return toast.show('该订单不支持取消')
    showConfirm({
      type: 'warn',
      title: '提示',
      info: '确定取消订单，放弃支付？',
      cancelText: '确定',
      onCancel: async () => (await cancel(request)) || onFailure(),
      okText: '再想想',
      backPresses: 'ok',
    })
  }
  return { askToCancel, isCancelling }
}
