/*
 * Draws the promoter's four counts as a card with two columns. Each cell takes its value from
 * `info` by the field name in the table below. Before loading it shows "--"; afterwards a count
 * that is absent shows 0, so the two cases can be told apart.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { Icon } from '@/components/Icon'
import { theme } from '@/components/theme'
import type { PromotionInfo } from '@/services/user'

/**
 * `as const` keeps the field names as literal types, which lets `info[field]` be checked against
 * `PromotionInfo`. A new row here is all that another counter needs.
 */
const counters = [
  { field: 'loginCount', label: '登陆次数', icon: 'user' },
  { field: 'registerCount', label: '注册分享次数', icon: 'share' },
  { field: 'courseOrderCount', label: '课程转化订单数', icon: 'book' },
  { field: 'vipOrderCount', label: '会员转化单数', icon: 'crown' },
] as const

/** `info` is undefined until it has loaded. */
export const Counters = ({ info }: { info?: PromotionInfo }) => (
  <Card style={styles.card}>
    <HomeSectionTitle label="推广详情" />
    <View style={styles.counters}>
      {counters.map(({ field, label, icon }) => (
        <View key={field} style={styles.counter}>
          <Icon name={icon} size={24} color={theme.primaryColor} />
          <View style={styles.texts}>
            <Text style={styles.number}>{info ? (info[field] ?? 0) : '--'}</Text>
            <Text style={styles.label}>{label}</Text>
          </View>
        </View>
      ))}
    </View>
  </Card>
)

/**
 * Two cells of 50% fill a row exactly, so the wrap gives two rows of two. A gap between the
 * columns would push the second cell onto a line of its own; hence only `rowGap` is set.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  counters: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16 },
  counter: { width: '50%', flexDirection: 'row', alignItems: 'center', gap: 10 },
  texts: { flex: 1, minWidth: 0 },
  number: { ...theme.text.title, color: theme.black, fontWeight: 'bold' },
  label: { ...theme.text.small, color: theme.slate },
})
