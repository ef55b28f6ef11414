import { useState } from 'react'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { Cell } from '@/components/Cell'
import { InfoRow } from '@/components/InfoRow'
import { Notice } from '@/components/Notice'
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'
import type { PlusScreens, ScreenProps } from '@/routes/routes'
import { formatIncome } from '../careOrder'
import { ActionBar } from './ActionBar'
import { Customer } from './Customer'
import { Head } from './Head'
import { History } from './History'
import { Products } from './Products'
import { showRequirements } from './requirements'
import { Section } from './Section'
import { useOrder } from './useOrder'

export function OrderDetail({ route, navigation }: ScreenProps<PlusScreens, 'OrderDetail'>) {
  const { order, move, ...loading } = useOrder(route.params.id)
  const [hasRead, setRead] = useState(false)
  if (!order) return <Notice {...loading} gone="订单不存在" />

  const read = () => showRequirements({ text: order.serviceInfo, onRead: () => setRead(true) })
  const mustRead = order.serviceStatus === 'WAIT' && !hasRead
  return (
    <>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        style={styles.page}
      >
        <Head order={order} />
        <Cell title="服务要求" info={mustRead ? '接单前请阅读' : undefined} onPress={read} />
        <Customer order={order} />
        {!!order.productIds && <Products ids={String(order.productIds)} />}
        {order.serviceStatus === 'CONFIRM' && <History order={order} />}
        <Section title="订单信息">
          <InfoRow label="下单时间" value={order.orderDate || '--'} />
          <InfoRow label="预估收入" value={formatIncome(order)} />
        </Section>
        <Section title="保障内容">
          <TextButton
            hasArrow
            text="本单保险由中国人保为您提供，查看保单内容"
            onPress={() =>
              navigation.navigate('InsuranceDetail', { url: order.insuranceUrl ?? '' })
            }
          />
          <Text style={styles.notice}>
            若需要取消订单，请至少提前24小时取消。服务开始前24小时内取消，总体排名会受影响。
          </Text>
        </Section>
      </ScrollView>
      <ActionBar order={order} move={move} hasRead={hasRead} showRequirements={read} />
    </>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingBottom: 20 },
  notice: { ...theme.text.small, color: theme.warnText },
})
