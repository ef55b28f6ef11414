import { ScrollView, StyleSheet, Text } from 'react-native'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import { getMeetInfoForOrder } from '@/services/meet/fee'
import { getOrderDetail, type MeetOrderRecord, meetOrder } from '@/services/order/orders'
import { OrderPayStatus } from '@/services/payment'
import { useDispatch } from '@/store'
import { GradientBackground } from '../GradientBackground'
import { Icon } from '../Icon'
import { InfoRow } from '../InfoRow'
import { ListCard } from '../ListCard'
import { useDialog } from '../Modal/dialog'
import { Notice } from '../Notice'
import { toast } from '../Toast/toasts'
import { Touch } from '../Touch'
import { theme } from '../theme'
import { OrderLongCard } from './OrderLongCard'
import { PayAction, type PayResult } from './PayAction'
import { payWays } from './payWays'
import { TransferInfo } from './TransferInfo'
import { useLeavePurchase } from './useLeavePurchase'

type MeetOrderDetailProps = {
  /** The number of the order. */
  id: string
  /** The webcast from which the user came. */
  liveId?: string
}

export function MeetOrderDetail({ id, liveId }: MeetOrderDetailProps) {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const { showAlert } = useDialog()
  const leavePurchase = useLeavePurchase()
  const { record, change, ...loading } = useRecord(
    id,
    () => dispatch(getOrderDetail(id)),
    '订单加载失败',
  )
  if (!record) return <Notice {...loading} gone="订单不存在" />

  const order = meetOrder(record)
  const { meetId = '', payWay = 'tenPay', ticketInfo } = order
  const way = payWays[payWay] ?? payWays.tenPay

  /**
   * Opens the page of the webcast or the meeting. If that page is in the history, `pop` goes back to it, so
   * that the payment pages are closed. The navigator "Meet" contains the payment pages and the page of the
   * meeting, so for a meeting, `pop` is a parameter for that navigator.
   */
  const openItem = () =>
    liveId
      ? navigate('Webcast', { screen: 'WebcastDetail', params: { liveId } }, { pop: true })
      : navigate('Meet', { screen: 'MeetDetail', params: { id: meetId }, pop: true })

  const openTitle = () =>
    ticketInfo && navigate('InvoiceTitle', { screen: 'Detail', params: { detailInfo: ticketInfo } })

  function handleResult(result?: PayResult) {
    if (result === 'PAY_SUCCESS' || result === 'UPLOAD_SUCCESS') {
      const info = result === 'PAY_SUCCESS' ? '支付成功' : '提交成功，等待审核'
      return showAlert({ type: 'ok', title: '成功', info, onOk: leavePurchase })
    }
    if (result) return loading.reload()
    toast.show('您已取消订单')
    if (record) change(cancelled(record))
  }

  return (
    <>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        <GradientBackground style={styles.band} />
        <OrderLongCard {...order} onPress={openItem} />
        <ListCard title="支付信息">
          <InfoRow label="支付方式">
            <Icon name={way.icon} size={20} color={way.color} />
            <Text style={styles.way}>{way.label}</Text>
          </InfoRow>
          {order.hasInvoice && <InvoiceRow title={order.invoiceTitle} onPress={openTitle} />}
          {!order.hasInvoice && !!meetId && order.status === OrderPayStatus.PAY_WAIT && (
            <MissingInvoice id={meetId} docNo={id} liveId={liveId} />
          )}
        </ListCard>
        <TransferInfo {...order} />
        {ticketInfo && (
          <ListCard title="收票人信息">
            <InfoRow label="收票人姓名" value={order.joinName} />
            <InfoRow label="收票人手机" value={order.cellPhone} />
            <InfoRow label="收票人邮箱" value={order.email} />
          </ListCard>
        )}
      </ScrollView>
      {order.status === OrderPayStatus.PAY_WAIT && (
        <PayAction
          type="Detail"
          orderType="meetOrder"
          id={id}
          meetId={meetId}
          liveId={liveId}
          payWay={payWay}
          verifyStatus={order.verifyStatus}
          onRefresh={handleResult}
        />
      )}
    </>
  )
}

const cancelled = ({ orderInfo, ...order }: MeetOrderRecord) => ({
  ...order,
  orderInfo: { ...orderInfo, payStatus: OrderPayStatus.PAY_CANCEL },
})

/** For a user who has placed the order, but hasn't entered the invoice details yet. */
function MissingInvoice({ id, docNo, liveId }: { id: string; docNo: string; liveId?: string }) {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const { record: meet, ...loading } = useRecord(id, () => dispatch(getMeetInfoForOrder(id)))
  if (!meet && loading.failure) {
    return <Notice isSmall {...loading} failure={{ ...loading.failure, msg: '发票抬头未加载' }} />
  }
  if (meet?.hasTicketInfo !== 'Y') return null
  const params = { id, docNo, liveId, invoiceTypeLimit: meet.invoiceTypeLimit }
  const open = () => navigate('Meet', { screen: 'AddInvoice', params })
  return <InvoiceRow title="未填写" onPress={open} />
}

const InvoiceRow = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Touch role="link" onPress={onPress}>
    <InfoRow label="发票抬头" value={title}>
      <Icon name="forward" size={16} color={theme.grey} />
    </InfoRow>
  </Touch>
)

const styles = StyleSheet.create({
  page: { paddingBottom: 30 },
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: 90 },
  way: { ...theme.text.normal, marginLeft: 6, color: theme.black },
})
