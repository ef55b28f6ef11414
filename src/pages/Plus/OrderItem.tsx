import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { DashedLine } from '@/components/DashedLine'
import { Icon } from '@/components/Icon'
import { IconLine } from '@/components/IconLine'
import { ListCard } from '@/components/ListCard'
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'
import type { CareOrder } from '@/services/plus/types'
import { formatIncome, formatServiceTime } from './careOrder'
import { OrderActions } from './OrderActions'
import { OrderStatusTag } from './OrderStatusTag'
import { useOrderPages } from './useOrderPages'

type OrderItemProps = {
  item: CareOrder
  /** The patient's name by default. */
  title?: ReactNode
}

/** An order in a list, with buttons for what the nurse can do with it. */
export function OrderItem({ item: order, title }: OrderItemProps) {
  const { openOrder, openEarlierVisits, evaluate } = useOrderPages(order)
  return (
    <ListCard
      title={title ?? order.patientName}
      aside={<OrderStatusTag type={order.serviceStatus} />}
      head={
        order.multipleAddress === 'Y' && (
          <View style={styles.line}>
            <Icon name="starFilled" size={14} color={theme.primaryColor} />
            <Text style={styles.known}>历史服务用户</Text>
            <TextButton hasArrow text="服务记录" onPress={openEarlierVisits} />
          </View>
        )
      }
      foot={
        <>
          <DashedLine />
          <OrderActions order={order} />
          {order.serviceStatus === 'COMPLETE' && !order.rating && (
            <View style={[styles.line, styles.question]}>
              <Text style={styles.questionText}>此次服务患者情况如何？评价一下吧</Text>
              <TextButton type="primary" text="去评价" onPress={evaluate} />
            </View>
          )}
        </>
      }
      onPress={openOrder}
    >
      <Text style={styles.text}>
        {formatServiceTime(order.wishServiceTime, order.wishServiceTimeEnd)}
      </Text>
      <IconLine icon="location" text={order.address} />
      <Text style={styles.income}>{formatIncome(order)}</Text>
    </ListCard>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  known: { ...theme.text.small, flex: 1, color: theme.primaryColor },
  text: { ...theme.text.small, color: theme.slate },
  income: { ...theme.text.small, color: theme.warnText },
  question: {
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: 'rgba(0, 203, 203, 0.08)',
  },
  questionText: { ...theme.text.small, flex: 1, color: theme.slate },
})
