import { StyleSheet, Text } from 'react-native'
import type { MeetOrderInfo } from '@/services/order/orders'
import { Icon } from '../Icon'
import { useImagePreview } from '../ImagePreview'
import { InfoRow } from '../InfoRow'
import { ListCard } from '../ListCard'
import { toast } from '../Toast/toasts'
import { Touch } from '../Touch'
import { theme } from '../theme'

/** The voucher of a bank transfer, and the result of the organisers' review. */
export function TransferInfo({ payWay, verifyStatus = 0, transferUrl, ...order }: MeetOrderInfo) {
  const { showImagePreview } = useImagePreview()
  if (payWay !== 'transfer' || !verifyStatus) return null

  const { text, color } = reviews[verifyStatus]
  const showVoucher = () =>
    transferUrl
      ? showImagePreview({ imageUrls: [{ url: transferUrl }] })
      : toast.show('查看转账凭证失败')

  return (
    <ListCard title="转账信息">
      <InfoRow label="审核状态" value={text} style={{ color }} />
      {verifyStatus === 3 && <InfoRow label="失败原因" value={order.verifyReason} />}
      <Touch onPress={showVoucher}>
        <InfoRow label="转账凭证">
          <Icon name="picture" size={20} color={theme.primaryColor} />
          <Text numberOfLines={1} style={styles.voucher}>
            {order.transferDco || '凭证'}
          </Text>
        </InfoRow>
      </Touch>
      <InfoRow label="转账时间" value={order.transferDate} />
      <InfoRow label="转账单号" value={order.transferDco} />
      <InfoRow label="转账单位" value={order.company} />
      <InfoRow label="转账金额" value={`${order.transferMoney ?? 0}元`} />
    </ListCard>
  )
}

const reviews = {
  1: { text: '审核中', color: theme.warnColor },
  2: { text: '已上传', color: theme.primaryColor },
  3: { text: '审核失败', color: theme.dangerColor },
}

const styles = StyleSheet.create({
  voucher: { ...theme.text.normal, flex: 1, marginLeft: 6, color: theme.black },
})
