/*
 * Renders the two kinds of rows in the promotion list: invited customers and their orders. Both
 * fall back to a general name if the server sends none, and share one time format. For an order,
 * the status decides the tag and whether the earnings are shown as an estimate.
 */
import dayjs from 'dayjs'
import { StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { InfoRow } from '@/components/InfoRow'
import { ListCard } from '@/components/ListCard'
import { Photo } from '@/components/Photo'
import { Tag, type TagType } from '@/components/Tag'
import { theme } from '@/components/theme'
import { config } from '@/config'
import type { PromotionOrder, PromotionUser, ServiceStatus } from '@/services/plus/types'

/**
 * A missing time gives '', and text that isn't a date comes back unchanged. Without the default,
 * `dayjs(undefined)` would show the current time.
 */
function formatPromotionTime(time = ''): string {
  const date = dayjs(time)
  return time && date.isValid() ? date.format('YYYY-MM-DD HH:mm') : time
}

/**
 * The mapped type makes the compiler demand a tag for each status. Several statuses share a label:
 * the nurse sees no difference between WAIT and CONFIRM.
 */
const tags: { [status in ServiceStatus]: { text: string; type: TagType } } = {
  WAIT: { text: '待服务', type: 'warn' },
  CONFIRM: { text: '待服务', type: 'warn' },
  ARRIVE: { text: '服务中', type: 'primary' },
  COMPLETE: { text: '已完成', type: 'success' },
  REJECT: { text: '已取消', type: 'info' },
  CANCEL: { text: '已取消', type: 'info' },
}

/** A customer whom the nurse has invited. */
export const PromotionUserRow = ({ row }: { row: PromotionUser }) => (
  <Card style={styles.user}>
    <Photo src={config.defaultAvatarUrl} icon="user" style={styles.photo} />
    <View style={styles.texts}>
      <Text numberOfLines={1} style={styles.name}>
        {row.userName || '用户'}
      </Text>
      <Text style={styles.time}>{formatPromotionTime(row.fillDate)}</Text>
    </View>
    <Tag type="success" text="已注册" />
  </Card>
)

/** An order from an invited customer, and what the nurse earns by it. */
export const PromotionOrderRow = ({ row }: { row: PromotionOrder }) => {
  // Spaces around a status would miss its key in `tags`. A missing or blank status gets no tag.
  const status = row.serviceStatus?.trim() as ServiceStatus | undefined
  // Until the visit is completed or called off, the earnings are an estimate, with a prefix and in
  // red. A missing status counts as not open.
  const isOpen = ['WAIT', 'CONFIRM', 'ARRIVE'].includes(status ?? '')
  return (
    <ListCard title={row.serviceName || '照护服务订单'} aside={status && <Tag {...tags[status]} />}>
      <InfoRow isSmall label="客户" value={row.userName || '用户'} />
      <InfoRow isSmall label="订单编号" value={row.docNo} />
      <InfoRow isSmall label="下单时间" value={formatPromotionTime(row.fillDate)} />
      <Text style={[styles.amount, isOpen && styles.expected]}>
        {isOpen && '预估收入：'}¥{row.orderEarnings ?? '0.00'}
      </Text>
    </ListCard>
  )
}

/**
 * `expected` comes after `amount` in the style array, so its colour wins.
 */
const styles = StyleSheet.create({
  user: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 10,
    marginHorizontal: 20,
    paddingVertical: 12,
    paddingHorizontal: 12,
  },
  photo: { width: 40, height: 40, borderRadius: 20 },
  texts: { flex: 1, minWidth: 0 },
  name: { ...theme.text.normal, color: theme.black, fontWeight: 'bold' },
  time: { ...theme.text.small, color: theme.slate },
  amount: { ...theme.text.normal, color: theme.primaryColor, fontWeight: 'bold' },
  expected: { color: theme.red },
})
