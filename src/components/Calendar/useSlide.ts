import { useRef, useState } from 'react'
import { Animated } from 'react-native'
import { hasNativeDriver } from '../nativeDriver'

/** Slides the next week or month in from the side. Another step is ignored until the movement has ended. */
export function useSlide() {
  const [offset] = useState(() => new Animated.Value(0))
  const isMoving = useRef(false)

  function slide(from: 1 | -1, step: () => void) {
    if (isMoving.current) return
    isMoving.current = true
    offset.setValue(from)
    step()
    const movement = { toValue: 0, duration: 200, useNativeDriver: hasNativeDriver }
    Animated.timing(offset, movement).start(() => {
      isMoving.current = false
    })
  }

  const range = (outputRange: number[]) =>
    offset.interpolate({ inputRange: [-1, 0, 1], outputRange })
  const style = { opacity: range([0, 1, 0]), transform: [{ translateX: range([-40, 0, 40]) }] }
  return { slide, style }
}
