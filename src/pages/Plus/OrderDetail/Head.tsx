import { StyleSheet, Text, View } from 'react-native'
import { GradientBackground } from '@/components/GradientBackground'
import { Icon } from '@/components/Icon'
import { IconLine } from '@/components/IconLine'
import { openDirections } from '@/components/openDirections'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import type { CareOrder } from '@/services/plus/types'
import { formatServiceTime } from '../careOrder'
import { OrderStatusTag } from '../OrderStatusTag'
import { hintFor } from './actions'

export const Head = ({ order }: { order: CareOrder }) => {
  const { address = '', longitude = '', latitude = '' } = order
  return (
    <GradientBackground style={styles.band}>
      <View style={styles.card}>
        <View style={styles.line}>
          <Text role="heading" style={styles.title}>
            {order.serviceName}
          </Text>
          <OrderStatusTag type={order.serviceStatus} />
        </View>
        <Text style={styles.text}>NO.{order.orderDocNo}</Text>
        <Text style={styles.text}>
          上门时间：{formatServiceTime(order.wishServiceTime, order.wishServiceTimeEnd)}
        </Text>
        <Touch
          role="link"
          style={styles.line}
          onPress={() => openDirections({ address, longitude, latitude }, encodeURIComponent)}
        >
          <Text style={[styles.text, styles.place]}>服务地点：{address}</Text>
          <Icon name="forward" size={14} color={theme.slate} />
        </Touch>
        <IconLine icon="alert" text={hintFor(order)} color={theme.warnText} />
      </View>
    </GradientBackground>
  )
}

const styles = StyleSheet.create({
  band: { paddingTop: 4, paddingBottom: 16, paddingHorizontal: 20 },
  card: { gap: 8, padding: 16, borderRadius: 12, backgroundColor: theme.white },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { ...theme.text.title, flex: 1, minWidth: 0, color: theme.black, fontWeight: 'bold' },
  text: { ...theme.text.normal, color: theme.slate },
  place: { flex: 1, minWidth: 0 },
})
