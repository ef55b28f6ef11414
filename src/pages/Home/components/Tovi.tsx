import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import { Drawing } from '@/components/Icon/Drawing'
import { endless } from '@/components/nativeDriver'

const RING = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 80 80" fill="none" stroke-width="4" stroke-linecap="round">
  <path d="M40 3a37 37 0 0 1 37 37" stroke="#00CBCB"/><path d="M40 77A37 37 0 0 1 3 40" stroke="#FF8E4F"/>
  <path d="M70 62a37 37 0 0 1-16 12M10 18A37 37 0 0 1 26 6" stroke="#9BE6E6"/></svg>`

/** The assistant's face, in a speech bubble. */
const TOVI = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 66 66">
  <linearGradient id="g" x2="1" y2="1"><stop stop-color="#2FD9D3"/><stop offset="1" stop-color="#00A9C4"/></linearGradient>
  <circle cx="33" cy="33" r="33" fill="#fff"/><circle cx="33" cy="33" r="29" fill="url(#g)"/>
  <path d="M33 17c11 0 18 6 18 14.5S44 46 33 46c-1.5 0-3 0-4.3-.4L20 50l1.7-7.3C17.3 40 15 36.2 15 31.5 15 23 22 17 33 17Z" fill="#fff"/>
  <circle cx="26.5" cy="31" r="3" fill="#00A9C4"/><circle cx="39.5" cy="31" r="3" fill="#00A9C4"/>
  <path d="M28.5 37.5c2.6 2.4 6.4 2.4 9 0" fill="none" stroke="#00A9C4" stroke-width="2.4" stroke-linecap="round"/></svg>`

export const Tovi = ({ size }: { size: number }) => (
  <Drawing svg={TOVI} width={size} height={size} />
)

const ONE_TURN = 3000

/** The assistant's picture. While it is active, a ring turns around it. */
export function RingedTovi({ isActive }: { isActive: boolean }) {
  const [turn] = useState(() => new Animated.Value(0))

  useEffect(() => {
    if (!isActive) return
    const run = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration: ONE_TURN,
        easing: Easing.linear,
        ...endless,
      }),
    )
    run.start()
    return () => run.stop()
  }, [isActive, turn])

  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '-360deg'] })
  return (
    <View style={styles.box}>
      {isActive && (
        <Animated.View style={[styles.ring, { transform: [{ rotate }] }]}>
          <Drawing svg={RING} width={80} height={80} />
        </Animated.View>
      )}
      <Tovi size={66} />
    </View>
  )
}

const styles = StyleSheet.create({
  box: { width: 80, height: 80, alignItems: 'center', justifyContent: 'center' },
  ring: StyleSheet.absoluteFill,
})
