/*
 * Shows a price in yuan, "VIP" or the word for free.
 */
import { StyleSheet, Text } from 'react-native'
import { theme } from './theme'

type PriceProps = {
  /** In yuan. */
  money?: number | string
  /** Shows "VIP" in place of the price: members pay nothing. */
  isVip?: boolean
  isFree?: boolean
}

export function Price({ money, isVip, isFree }: PriceProps) {
  // `isFree` wins over `isVip`: a free item says so to members too.
  if (!isFree && isVip) return <Text style={[styles.price, styles.vip]}>VIP</Text>
  // A missing price becomes NaN, which isn't above 0, so it counts as free, as "0.00" does.
  return !isFree && Number(money) > 0 ? (
    <Text style={styles.price}>￥{money}</Text>
  ) : (
    <Text style={styles.free}>免费</Text>
  )
}

const styles = StyleSheet.create({
  price: { ...theme.text.normal, color: theme.red, fontWeight: 'bold' },
  vip: { color: '#FF6619' },
  free: { ...theme.text.normal, color: theme.slate },
})
