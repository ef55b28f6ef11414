import { useRef, useState } from 'react'
import { Animated } from 'react-native'
import { hasNativeDriver } from '../nativeDriver'

/** Lets what a step leads to come in from its side. Until it stands, another step isn't taken. */
export function useSlide() {
  const [place] = useState(() => new Animated.Value(0))
  const isMoving = useRef(false)

  function slide(from: 1 | -1, step: () => void) {
    if (isMoving.current) return
    isMoving.current = true
    place.setValue(from)
    step()
    const movement = { toValue: 0, duration: 200, useNativeDriver: hasNativeDriver }
    Animated.timing(place, movement).start(() => {
      isMoving.current = false
    })
  }

  const range = (outputRange: number[]) =>
    place.interpolate({ inputRange: [-1, 0, 1], outputRange })
  const style = { opacity: range([0, 1, 0]), transform: [{ translateX: range([-40, 0, 40]) }] }
  return { slide, style }
}
