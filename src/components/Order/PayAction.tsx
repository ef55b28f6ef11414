import { useState } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { useSubmit } from '@/hooks/useSubmit'
import { useWxPay } from '@/hooks/useWxPay'
import { isWeapp } from '@/platform/browser'
import { openPage } from '@/platform/webPage'
import { isWeChatInstalled } from '@/platform/weChat'
import {
  cancelCoursePay,
  cancelPay,
  cancelVipPay,
  changeOrder,
  getFubeiPage,
  getPayInfo,
} from '@/services/order'
import {
  OrderPayStatus,
  type OrderType,
  type PayWay,
  type TransferVerifyStatus,
} from '@/services/payment'
import { useDispatch } from '@/store'
import { isWebAddress } from '@/utils/links'
import { BottomBar } from '../BottomBar'
import { Button } from '../Button'
import { dialogs } from '../Modal/dialog'
import { toast } from '../Toast/toasts'
import { theme } from '../theme'
import { TransferVoucherForm } from './TransferVoucherForm'

/** "PAY_FAIL" also where nobody knows what became of the payment: only the server can tell. */
export type PayResult = 'PAY_SUCCESS' | 'UPLOAD_SUCCESS' | 'PAY_FAIL'

type PayActionProps = {
  /** The number of the order. */
  id: string
  meetId?: string
  /** The webcast from which she came to the order. */
  liveId?: string
  orderType?: OrderType
  /** "Detail": the bar below the order's own page, not the foot of its card. */
  type?: 'Detail'
  payWay?: PayWay
  verifyStatus?: TransferVerifyStatus
  /** Without a result: the order was cancelled. */
  onRefresh: (result?: PayResult) => void
}

/** Pays or cancels an order that is still unpaid. */
export function PayAction({
  id,
  meetId = '',
  liveId,
  orderType,
  type,
  payWay = 'tenPay',
  verifyStatus = 0,
  onRefresh,
}: PayActionProps) {
  const dispatch = useDispatch()
  const { wxPay } = useWxPay()
  const [isUploading, setUploading] = useState(false)
  const isDetail = type === 'Detail'

  const payByWeChat = () =>
    wxPay({
      getPayInfo: () => dispatch(getPayInfo(id)),
      onSuccess() {
        dispatch(changeOrder({ order: { docNo: id, payStatus: OrderPayStatus.PAY_SUCCESS } }))
        onRefresh('PAY_SUCCESS')
      },
      onFailure: () => onRefresh('PAY_FAIL'),
      type: liveId ? 'WEBCAST' : 'MEETING',
      id: liveId ?? meetId,
      docNo: id,
    })

  async function payByFubei() {
    if (!(await isWeChatInstalled())) toast.show('您的设备上未检测到微信客户端')
    const page = await dispatch(getFubeiPage(id))
    if (!page || !isWebAddress(page)) throw {}
    openPage(page)
  }

  const { submit: pay, isBusy: isPaying } = useSubmit(async () => {
    if (!id) throw { msg: '订单号为空，请重新下单' }
    if (payWay === 'tenPay') await payByWeChat()
    else if (payWay === 'transfer') setUploading(true)
    else if (payWay === 'fubeiPay' && Platform.OS === 'web' && !isWeapp()) await payByFubei()
    else throw { msg: '此处不支持该支付方式，请取消订单后重新选择' }
  }, '支付有误')

  const { submit: cancel, isBusy: isCancelling } = useSubmit(async (request: typeof cancelPay) => {
    await dispatch(request(id))
    dispatch(changeOrder({ order: { docNo: id, payStatus: OrderPayStatus.PAY_CANCEL } }))
    onRefresh()
  }, '取消失败')

  function askToCancel() {
    const request = orderType && CANCEL[orderType]
    if (!request) return toast.show('该订单不支持取消')
    dialogs.showConfirm({
      type: 'warn',
      title: '提示',
      info: '确定取消订单，放弃支付？',
      cancelText: '确定',
      onCancel: () => cancel(request),
      okText: '再想想',
      leaveBy: 'ok',
    })
  }

  const isBusy = isPaying || isCancelling
  const { label, color } = payButton(payWay, verifyStatus, isDetail)
  const button = isDetail ? { style: styles.button } : { size: 'mini' as const }
  const buttons = (
    <>
      <Button {...button} label="取消订单" disabled={isBusy} onPress={askToCancel} />
      {(isDetail || orderType === 'meetOrder') && (
        <Button
          {...button}
          type="primary"
          label={label}
          loading={isPaying}
          disabled={isBusy}
          style={[button.style, !isBusy && { backgroundColor: color }]}
          onPress={pay}
        />
      )}
    </>
  )

  return (
    <>
      {isDetail ? <BottomBar>{buttons}</BottomBar> : <View style={styles.foot}>{buttons}</View>}
      {isUploading && (
        <TransferVoucherForm
          docNo={id}
          verifyStatus={verifyStatus}
          onClose={() => setUploading(false)}
          onSuccess={() => {
            setUploading(false)
            dispatch(changeOrder({ order: { docNo: id, verifyStatus: UNDER_REVIEW } }))
            onRefresh('UPLOAD_SUCCESS')
          }}
        />
      )}
    </>
  )
}

const UNDER_REVIEW = 1

const CANCEL = {
  meetOrder: cancelPay,
  courseOrder: cancelVipPay,
  memberOrder: cancelCoursePay,
  /** The server knows no way. */
  activeOrder: undefined,
}

function payButton(payWay: PayWay, verifyStatus: TransferVerifyStatus, isDetail: boolean) {
  if (payWay !== 'transfer') return { label: '支付订单', color: theme.primaryColor }
  switch (verifyStatus) {
    case 1:
      return { label: isDetail ? '更新凭证' : '审核中', color: theme.warnColor }
    case 3:
      return { label: isDetail ? '重新上传' : '审核失败', color: theme.dangerColor }
    default:
      return { label: '上传凭证', color: theme.primaryColor }
  }
}

const styles = StyleSheet.create({
  foot: { flexDirection: 'row', justifyContent: 'flex-end', gap: 10 },
  button: { flex: 1 },
})
