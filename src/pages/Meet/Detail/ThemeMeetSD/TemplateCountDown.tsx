/*
 * Counts down to the start of a meeting in days, hours, minutes and seconds. The remaining time
 * comes from useTimeToStart, which also receives the reload callback; splitTime divides it into
 * units, and each unit draws its digits in separate boxes.
 */
import { StyleSheet, Text, View } from 'react-native'
import { theme } from '@/components/theme'
import type { MeetInfo } from '@/services/meet/types'
import { splitTime } from '@/utils/splitTime'
import { useTimeToStart } from '../Countdown'

export function TemplateCountDown({ meeting, reload }: { meeting: MeetInfo; reload: () => void }) {
  const left = useTimeToStart(meeting, reload)
  // Only undefined hides the countdown. A plain falsy test would also hide it at 0, which is a
  // valid remaining time.
  if (left === undefined) return null
  const { days, hours, minutes, seconds } = splitTime(left)
  return (
    <View role="timer" style={styles.box}>
      <Text style={styles.label}>距离会议开始还有</Text>
      <View style={styles.units}>
        <CountDownUnit number={days} name="Days" />
        <CountDownUnit number={hours} name="Hours" />
        <CountDownUnit number={minutes} name="Minutes" />
        <CountDownUnit number={seconds} name="Seconds" />
      </View>
    </View>
  )
}

/**
 * The number is padded to at least two digits and split into characters: 7 becomes the boxes 0 and
 * 7. Padding never shortens, so 123 days get three boxes.
 */
const CountDownUnit = ({ number, name }: { number: number; name: string }) => (
  <View style={styles.unit}>
    <View style={styles.digits}>
      {[...String(number).padStart(2, '0')].map((digit, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a digit is identified by its position
        <Text key={place} style={styles.digit}>
          {digit}
        </Text>
      ))}
    </View>
    <Text style={styles.name}>{name}</Text>
  </View>
)

/**
 * Shared by the label, the digits with their borders, and the unit names, so the countdown keeps
 * one colour.
 */
const COLOR = '#3153b0'

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 8 },
  label: { ...theme.text.small, color: COLOR },
  units: { flexDirection: 'row', gap: 16 },
  unit: { alignItems: 'center', gap: 2 },
  digits: { flexDirection: 'row', gap: 3 },
  digit: {
    ...theme.text.large,
    width: 20,
    lineHeight: 29,
    borderWidth: 0.5,
    borderColor: COLOR,
    borderRadius: 2,
    backgroundColor: theme.white,
    color: COLOR,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  name: { ...theme.text.tiny, color: COLOR },
})
