/*
 * Draws four coloured bars that stretch and shrink without end, as decoration hidden from screen
 * readers.
 */
import { useEffect, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { endless } from '@/components/nativeDriver'

const bars: [color: string, delay: number][] = [
  ['#3498db', 0],
  ['#c0392b', 200],
  ['#f1c40f', 300],
  ['#27ae60', 600],
]

export const BounceBars = () => (
  <View aria-hidden style={styles.row}>
    {bars.map(([color, delay]) => (
      <BounceBar key={color} color={color} delay={delay} />
    ))}
  </View>
)

/**
 * The value is created once and kept in state, so a new render doesn't restart the movement.
 * Unmounting stops the loop.
 */
function BounceBar({ color, delay }: { color: string; delay: number }) {
  const [scaleY] = useState(() => new Animated.Value(1))
  useEffect(() => {
    const to = (toValue: number) => Animated.timing(scaleY, { toValue, duration: 600, ...endless })
    // The delay is part of each round: the first bar takes 300 + 1200 = 1500 ms, the last 900 +
    // 1200 = 2100 ms, so the bars keep shifting against each other.
    const jump = Animated.loop(Animated.sequence([Animated.delay(delay + 300), to(2.2), to(1)]))
    jump.start()
    return () => jump.stop()
  }, [scaleY, delay])
  return <Animated.View style={[styles.bar, { backgroundColor: color, transform: [{ scaleY }] }]} />
}

const styles = StyleSheet.create({
  row: { height: 24, flexDirection: 'row', alignItems: 'center', gap: 2 },
  bar: { width: 5, height: 10, borderRadius: 4 },
})
