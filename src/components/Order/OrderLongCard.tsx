import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { OrderItemType, OrderPayStatus } from '@/services/payment'
import { Icon } from '../Icon'
import type { IconName } from '../Icon/icons'
import { InfoRow } from '../InfoRow'
import { ListCard } from '../ListCard'
import { Tag, type TagType } from '../Tag'
import { theme } from '../theme'

type OrderLongCardProps = {
  /** Not used by the card: callers may pass a whole order. */
  id?: string
  /** The id of the meeting, the course or whatever was bought. `onPress` gets it. */
  itemId?: string
  name?: string
  type?: OrderItemType
  docNo?: string
  orderDate?: string
  /** In yuan. */
  price?: number | string
  status?: OrderPayStatus
  onPress?: (docNo?: string, itemId?: string) => void
  /** Shown at the bottom, such as the buttons that pay or cancel the order. */
  children?: ReactNode
}

export function OrderLongCard({
  itemId,
  name,
  type = 'MEETING',
  docNo,
  orderDate,
  price,
  status,
  onPress,
  children,
}: OrderLongCardProps) {
  const kind = KINDS[type]
  return (
    <ListCard
      head={
        <View style={styles.head}>
          {kind && <Icon name={kind.icon} size={20} color={theme.primaryColor} />}
          <Text style={styles.kind}>{kind?.label}</Text>
          <OrderStatusTag status={status} />
        </View>
      }
      title={name}
      aside={<Text style={styles.price}>{price ?? 0}元</Text>}
      foot={children}
      onPress={onPress && (() => onPress(docNo, itemId))}
    >
      <InfoRow isSmall label="订单编号" value={docNo} />
      <InfoRow isSmall label="下单时间" value={orderDate} />
    </ListCard>
  )
}

const KINDS: { [type in OrderItemType]?: { icon: IconName; label: string } } = {
  MEETING: { icon: 'people', label: '会议' },
  COURSE: { icon: 'book', label: '课程&题库' },
  LIVE: { icon: 'play', label: '直播' },
  VIP: { icon: 'crown', label: '会员' },
  memberOrder: { icon: 'gift', label: '护理课程大放送' },
}

function OrderStatusTag({ status = 0 }: { status?: number }) {
  const [text, type] = STATES[status] ?? []
  return <Tag text={text} type={type} />
}

const STATES: { [status in number]?: [text: string, type: TagType] } = {
  1: ['未支付', 'primary'],
  2: ['已支付', 'success'],
  3: ['支付失败', 'warn'],
  4: ['订单超时', 'danger'],
  5: ['已取消', 'info'],
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  kind: { ...theme.text.normal, flex: 1, color: theme.black },
  price: { ...theme.text.normal, color: theme.red, fontWeight: 'bold' },
})
