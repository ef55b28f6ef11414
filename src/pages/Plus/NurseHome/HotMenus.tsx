/*
 * Draws a card with four shortcuts into the order list and a link to the full list. The shortcuts
 * come from one table, which joins a label and an icon with the count to show and the tab to open.
 * The counts are only read from the store here; NurseHome starts the request for them.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Badge, badgeText } from '@/components/Badge'
import { Card } from '@/components/Card'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { Icon } from '@/components/Icon'
import type { IconName } from '@/components/Icon/icons'
import { TextButton } from '@/components/TextButton'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import type { PlusStatusCounts } from '@/services/plus/types'
import { useSelector } from '@/store'
import type { OrderTab } from '../OrderTabs'

/**
 * The count and the tab are separate fields because they can differ: 待评价 shows the evaluate count
 * but opens the COMPLETE tab. The label also serves as the React key, so it must be unique.
 */
const entries: { label: string; icon: IconName; count: keyof PlusStatusCounts; tab: OrderTab }[] = [
  { label: '待接单', icon: 'bell', count: 'WAIT', tab: 'WAIT' },
  { label: '待服务', icon: 'calendar', count: 'CONFIRM', tab: 'CONFIRM' },
  { label: '服务中', icon: 'care', count: 'ARRIVE', tab: 'ARRIVE' },
  { label: '待评价', icon: 'star', count: 'evaluate', tab: 'COMPLETE' },
]

/** Links to the nurse's orders in each status, with the number of those that wait for her. */
export function HotMenus() {
  const { navigate } = useNavigation()
  const counts = useSelector(({ plus }) => plus.statusCounts)
  // An empty tab opens the full list, which is how 全部订单 uses it.
  const open = (tab: OrderTab) => navigate('Plus', { screen: 'MyOrders', params: { tab } })
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <HomeSectionTitle label="我的订单" />
        <TextButton hasArrow text="全部订单" onPress={() => open('')} />
      </View>
      <View style={styles.row}>
        {entries.map(({ label, icon, count, tab }) => (
          <Touch
            key={label}
            role="link"
            aria-label={[label, badgeText(counts[count])].filter(Boolean).join(' ')}
            style={styles.entry}
            onPress={() => open(tab)}
          >
            <View>
              <Icon name={icon} size={28} color={theme.primaryColor} />
              <Badge value={counts[count]} style={styles.badge} />
            </View>
            <Text style={styles.label}>{label}</Text>
          </Touch>
        ))}
      </View>
    </Card>
  )
}

/**
 * The badge is positioned within the View around the icon, so it overlaps the upper right of the
 * 28-wide icon and takes no space in the layout. Equal flex values give the four entries the same
 * width. For screen readers the number is part of the entry's label, and it is left out if
 * badgeText returns nothing.
 */
const styles = StyleSheet.create({
  card: { gap: 14 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  row: { flexDirection: 'row' },
  entry: { flex: 1, alignItems: 'center', gap: 4 },
  badge: { position: 'absolute', top: -10, left: 16 },
  label: { ...theme.text.small, color: theme.black },
})
