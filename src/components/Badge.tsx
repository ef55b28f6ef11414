import { LinearGradient } from 'expo-linear-gradient'
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native'
import { theme } from './theme'

type BadgeProps = {
  /** How many wait, or a short word; nothing is drawn for none. */
  value?: number | string
  /** Its place, such as a corner of what it belongs to. */
  style?: StyleProp<ViewStyle>
}

/** What the badge says, for a screen reader's label as well. */
export function badgeText(value: number | string = ''): string | undefined {
  const count = Number(value)
  if (Number.isNaN(count)) return String(value)
  return count > 99 ? '99+' : count > 0 ? String(count) : undefined
}

export function Badge({ value, style }: BadgeProps) {
  const text = badgeText(value)
  if (!text) return null
  return (
    <LinearGradient colors={['#FE2200', '#F16D64']} style={[styles.badge, style]}>
      <Text style={styles.text}>{text}</Text>
    </LinearGradient>
  )
}

const styles = StyleSheet.create({
  badge: {
    minWidth: 22,
    alignItems: 'center',
    paddingHorizontal: 5,
    borderWidth: 2,
    borderColor: theme.white,
    borderRadius: 11,
  },
  text: { ...theme.text.tiny, color: theme.white, fontWeight: 'bold' },
})
