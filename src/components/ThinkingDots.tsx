/*
 * Shows three dots, one of them darker, which moves on every half second.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { theme } from './theme'

export function ThinkingDots() {
  // The index of the dark dot. It starts in the middle and goes 1, 2, 0, 1.
  const [dark, setDark] = useState(1)
  useEffect(() => {
    const timer = setInterval(() => setDark((last) => (last + 1) % 3), 500)
    // Without this, the timer would go on after the dots are gone.
    return () => clearInterval(timer)
  }, [])

  return (
    <View style={styles.row}>
      {[0, 1, 2].map((dot) => (
        <View key={dot} style={[styles.dot, dot === dark && styles.dark]} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 4 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: '#CDD3DF' },
  dark: { backgroundColor: theme.slate },
})
