/*
 * Splits the seconds that are left into four numbers and shows each in a white block on a coloured
 * band, behind a translated label. It runs no timer: the numbers change only when the parent
 * passes a new `left`.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, Text, View } from 'react-native'
import { useLang } from '@/i18n'
import { splitTime } from '@/utils/splitTime'
import { theme } from './theme'

type CountdownBandProps = {
  /**
   * A key for `lang`, which is called here, so pass the untranslated text. The colon is added
   * after it.
   */
  label: string
  /** In seconds, from `useTimeLeft`. */
  left: number
}

/** The days, hours, minutes and seconds until a meeting or a webcast begins. */
export function CountdownBand({ label, left }: CountdownBandProps) {
  const lang = useLang()
  const { days, hours, minutes, seconds } = splitTime(left)
  // The unit serves both as React key and as the text to translate, so units must differ.
  const blocks = [
    { unit: '天', number: days },
    { unit: '时', number: hours },
    { unit: '分', number: minutes },
    { unit: '秒', number: seconds },
  ]
  return (
    <LinearGradient colors={COLORS} start={LEFT} end={RIGHT} role="timer" style={styles.band}>
      <Text style={styles.label}>{lang(label)}：</Text>
      {blocks.map(({ unit, number }) => (
        <View key={unit} style={styles.block}>
          <Text style={styles.number}>{number}</Text>
          <Text style={styles.unit}>{lang(unit)}</Text>
        </View>
      ))}
    </LinearGradient>
  )
}

/** Dark enough to read white text on them. */
const COLORS = ['#006F74', '#009499'] as const
/**
 * Both points have the same `y`, so the colours run from left to right.
 */
const LEFT = { x: 0, y: 0 }
const RIGHT = { x: 1, y: 0 }

/**
 * Blocks have a minimum width rather than a fixed one, so a long number of days widens its block
 * and the label gives way.
 */
const styles = StyleSheet.create({
  band: { height: 70, flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 12 },
  label: { flex: 1, ...theme.text.normal, color: theme.white, fontWeight: 'bold' },
  block: {
    minWidth: 47,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: theme.white,
  },
  number: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
  unit: { ...theme.text.tiny, color: theme.slate },
})
