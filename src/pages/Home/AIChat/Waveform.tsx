import { StyleSheet, View } from 'react-native'

/** Returns random heights for the bars. A louder voice makes them higher. */
export const makeWave = (count: number, loudness = 0) =>
  Array.from({ length: count }, () => Math.random() * loudness)

type WaveformProps = { wave: number[]; barWidth?: number }

const MAX_HEIGHT = 30

/** Shows that the microphone receives the user's voice. */
export const Waveform = ({ wave, barWidth = 4 }: WaveformProps) => (
  <View style={styles.row}>
    {wave.map((amplitude, bar) => {
      const height = Math.min(Math.max(amplitude * 90, barWidth), MAX_HEIGHT)
      return (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: only its position identifies a bar
          key={bar}
          style={[styles.bar, { width: barWidth, borderRadius: barWidth, height }]}
        />
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  row: { height: MAX_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 3 },
  bar: { backgroundColor: '#333333' },
})
