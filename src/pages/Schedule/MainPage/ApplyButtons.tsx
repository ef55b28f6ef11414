import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, Text } from 'react-native'
import { BottomBar } from '@/components/BottomBar'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'

const KINDS = [
  { sign: '调', rest: '班', colors: ['#00C1C9', '#2DDADA'], screen: 'ShiftSchedule' },
  { sign: '加', rest: '扣班', colors: ['#F36B56', '#FA8E7E'], screen: 'OverTime' },
  { sign: '请', rest: '假', colors: ['#45C882', '#7AD9A6'], screen: 'AskLeave' },
  { sign: '改', rest: '班', colors: ['#FFB660', '#FFB660'], screen: 'ChangeClass' },
] as const

/** Links to the applications that a nurse can make for the chosen day. */
export function ApplyButtons({ date }: { date: string }) {
  const { navigate } = useNavigation()
  return (
    <BottomBar>
      {KINDS.map(({ sign, rest, colors, screen }) => (
        <Touch
          key={sign}
          role="link"
          aria-label={sign + rest}
          style={styles.place}
          onPress={() => navigate('Schedule', { screen, params: { date } })}
        >
          <LinearGradient
            colors={colors}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={styles.button}
          >
            <Text style={[styles.sign, { color: colors[0] }]}>{sign}</Text>
            <Text style={styles.rest}>{rest}</Text>
          </LinearGradient>
        </Touch>
      ))}
    </BottomBar>
  )
}

const styles = StyleSheet.create({
  // Each button is as wide as its text needs: one text is longer than the others.
  place: { flexGrow: 1 },
  button: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 8,
  },
  sign: {
    ...theme.text.normal,
    paddingVertical: 2,
    paddingHorizontal: 5,
    borderRadius: 20,
    backgroundColor: theme.white,
    fontWeight: 'bold',
  },
  rest: { ...theme.text.normal, color: theme.white, fontWeight: 'bold' },
})
