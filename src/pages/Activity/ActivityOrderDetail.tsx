import { ScrollView, StyleSheet, Text } from 'react-native'
import { Card } from '@/components/Card'
import { GradientBackground } from '@/components/GradientBackground'
import { InfoRow } from '@/components/InfoRow'
import { Notice } from '@/components/Notice'
import { OrderLongCard } from '@/components/Order/OrderLongCard'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import type { ActivityScreens, ScreenProps } from '@/routes/routes'
import { getOrderNewDetail } from '@/services/order/orders'
import type { OrderItemType } from '@/services/payment'
import { useDispatch } from '@/store'

export function ActivityOrderDetail({
  route,
}: ScreenProps<ActivityScreens, 'ActivityOrderDetail'>) {
  const { id, type } = route.params
  const dispatch = useDispatch()
  const { record: order, ...loading } = useRecord(`${type}/${id}`, () =>
    dispatch(getOrderNewDetail(type, id)),
  )
  if (!order) return <Notice {...loading} gone="订单不存在" />

  return (
    <ScrollView bounces={false}>
      <GradientBackground style={styles.head}>
        <OrderLongCard {...order} type={type as OrderItemType} />
      </GradientBackground>
      <Card style={styles.card}>
        <Text role="heading" style={styles.title}>
          支付信息
        </Text>
        <InfoRow label="支付方式" value={order.payWay === 'aliPay' ? '支付宝' : '微信支付'} />
      </Card>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  head: { paddingBottom: 20 },
  card: { gap: 12, margin: 20 },
  title: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
})
