import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import { endless } from '@/components/nativeDriver'
import { theme } from '@/components/theme'

const SIZE = 200

/** Shows the user where the code has to be. */
export function ScanFrame() {
  const [offset] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const run = Animated.timing(offset, {
      toValue: SIZE,
      duration: 1000,
      easing: Easing.linear,
      ...endless,
    })
    const loop = Animated.loop(run)
    loop.start()
    return () => loop.stop()
  }, [offset])

  const opacity = offset.interpolate({ inputRange: [0, SIZE / 2, SIZE], outputRange: [1, 1, 0] })
  return (
    <View style={styles.frame}>
      <Animated.View style={[styles.line, { opacity, transform: [{ translateY: offset }] }]} />
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {
    width: SIZE,
    height: SIZE,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.6)',
    borderRadius: 12,
  },
  line: {
    height: 3,
    marginHorizontal: 8,
    borderRadius: 2,
    backgroundColor: theme.primaryColor,
    boxShadow: `0 0 12px ${theme.primaryColor}`,
  },
})
