import { useRef } from 'react'
import type { GestureResponderEvent } from 'react-native'

const MIN_DISTANCE = 60

export function useSwipeRight(onSwipe: () => void) {
  const start = useRef({ pageX: 0, pageY: 0 })

  function begin({ nativeEvent }: GestureResponderEvent) {
    start.current = nativeEvent.changedTouches[0] ?? start.current
  }
  function end({ nativeEvent }: GestureResponderEvent) {
    const { pageX, pageY } = nativeEvent.changedTouches[0] ?? start.current
    const distance = pageX - start.current.pageX
    // A finger that scrolls up or down also moves a little to the side.
    if (distance > MIN_DISTANCE && distance > 2 * Math.abs(pageY - start.current.pageY)) onSwipe()
  }
  return { onTouchStart: begin, onTouchEnd: end }
}
