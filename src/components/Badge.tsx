import { LinearGradient } from 'expo-linear-gradient'
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native'
import { theme } from './theme'

type BadgeProps = {
  /** A number of unread things, or a short word. The badge is hidden for 0. */
  value?: number | string
  /** Positions the badge, for example in the corner of an icon. */
  style?: StyleProp<ViewStyle>
}

/** The text of the badge. Also used in labels for screen readers. */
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
