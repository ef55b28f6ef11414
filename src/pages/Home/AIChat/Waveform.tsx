import { StyleSheet, View } from 'react-native'

/** Bars of chance heights: the louder, the higher. */
export const makeWave = (count: number, loudness = 0) =>
  Array.from({ length: count }, () => Math.random() * loudness)

type WaveformProps = { wave: number[]; barWidth?: number }

const MOST_HEIGHT = 30

/** Shows that she is heard. */
export const Waveform = ({ wave, barWidth = 4 }: WaveformProps) => (
  <View style={styles.row}>
    {wave.map((amplitude, bar) => {
      const height = Math.min(Math.max(amplitude * 90, barWidth), MOST_HEIGHT)
      return (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a bar is its place.
          key={bar}
          style={[styles.bar, { width: barWidth, borderRadius: barWidth, height }]}
        />
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  row: { height: MOST_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 3 },
  bar: { backgroundColor: '#333333' },
})
