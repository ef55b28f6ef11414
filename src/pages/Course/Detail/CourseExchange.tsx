import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, Text } from 'react-native'
import { Icon } from '@/components/Icon'
import { theme } from '@/components/theme'
import { useSelector } from '@/store'

/** Shows the user's credits: how many courses she has paid for, but not chosen yet. */
export function CourseExchange({ count }: { count: number }) {
  const hasCampaign = useSelector(({ activity }) => activity.isShow)
  if (!count || !hasCampaign) return null
  return (
    <LinearGradient colors={COLORS} start={START} end={END} style={styles.strip}>
      <Icon name="ticket" color={theme.white} />
      <Text style={styles.text}>剩余兑换次数：</Text>
      <Text style={styles.badge}>
        <Text style={styles.count}>{count}</Text> 次
      </Text>
    </LinearGradient>
  )
}

const COLORS = [theme.warnColor, theme.dangerColor] as const
const START = { x: 0, y: 0 }
const END = { x: 1, y: 0 }

const styles = StyleSheet.create({
  strip: {
    minHeight: 58,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: 10,
    paddingHorizontal: 20,
  },
  text: { ...theme.text.large, flex: 1, color: theme.white, fontWeight: 'bold' },
  badge: {
    ...theme.text.small,
    paddingHorizontal: 14,
    paddingVertical: 4,
    borderRadius: 20,
    color: theme.red,
    backgroundColor: theme.white,
  },
  count: { ...theme.text.title, fontWeight: 'bold' },
})
