import { StyleSheet, View } from 'react-native'
import { changeOrder } from '@/services/order'
import type { OrderType, PayWay, TransferVerifyStatus } from '@/services/payment'
import { useDispatch } from '@/store'
import { BottomBar } from '../BottomBar'
import { Button } from '../Button'
import { useSheet } from '../Modal/useSheet'
import { theme } from '../theme'
import { TransferVoucherForm } from './TransferVoucherForm'
import { useCancelOrder } from './useCancelOrder'
import { usePayOrder } from './usePayOrder'

/** "PAY_FAIL" can also mean that the outcome is unknown: the order has to be loaded again. */
export type PayResult = 'PAY_SUCCESS' | 'UPLOAD_SUCCESS' | 'PAY_FAIL'

type PayActionProps = {
  /** The number of the order. */
  id: string
  meetId?: string
  /** The webcast from which the user came to the order. */
  liveId?: string
  orderType?: OrderType
  /** "Detail" shows a bar at the bottom of the order's page. Otherwise, the buttons are part of a card. */
  type?: 'Detail'
  payWay?: PayWay
  verifyStatus?: TransferVerifyStatus
  /**
   * Called without a `result` if the order was cancelled. After a failed payment, the buttons stay disabled
   * until the returned promise settles.
   */
  onRefresh: (result?: PayResult) => unknown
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
  const voucher = useSheet()
  const loadAgain = () => onRefresh('PAY_FAIL')
  const { askToCancel, isCancelling } = useCancelOrder(id, orderType, onRefresh, loadAgain)
  const { pay, isPaying } = usePayOrder({
    docNo: id,
    payWay,
    ...(liveId ? { type: 'WEBCAST', id: liveId } : { type: 'MEETING', id: meetId }),
    openVoucherForm: () => voucher.open(true),
    onSuccess: () => onRefresh('PAY_SUCCESS'),
    onFailure: loadAgain,
  })

  function finishVoucher() {
    voucher.close()
    dispatch(changeOrder({ order: { docNo: id, verifyStatus: UNDER_REVIEW } }))
    onRefresh('UPLOAD_SUCCESS')
  }

  const isDetail = type === 'Detail'
  const isBusy = isPaying || isCancelling
  const { label, color } = payButton(payWay, verifyStatus, isDetail)
  const shape = isDetail ? { style: styles.button } : { size: 'mini' as const }
  const buttons = (
    <>
      <Button
        {...shape}
        label="取消订单"
        loading={isCancelling}
        disabled={isBusy}
        onPress={askToCancel}
      />
      {orderType === 'meetOrder' && (
        <Button
          {...shape}
          type="primary"
          label={label}
          loading={isPaying}
          disabled={isBusy}
          style={[shape.style, !isBusy && { backgroundColor: color }]}
          onPress={pay}
        />
      )}
    </>
  )

  return (
    <>
      {isDetail ? <BottomBar>{buttons}</BottomBar> : <View style={styles.foot}>{buttons}</View>}
      {voucher.content && (
        <TransferVoucherForm
          docNo={id}
          verifyStatus={verifyStatus}
          onClose={voucher.close}
          onSuccess={finishVoucher}
        />
      )}
    </>
  )
}

const UNDER_REVIEW = 1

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
