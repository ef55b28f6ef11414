import { useRef } from 'react'
import type { GestureResponderEvent } from 'react-native'

const FAR = 60

/** Touch handlers for a view that a swipe to the right sends away. */
export function useSwipeRight(onSwipe: () => void) {
  const start = useRef({ pageX: 0, pageY: 0 })

  function begin({ nativeEvent }: GestureResponderEvent) {
    start.current = nativeEvent.changedTouches[0] ?? start.current
  }
  function end({ nativeEvent }: GestureResponderEvent) {
    const { pageX, pageY } = nativeEvent.changedTouches[0] ?? start.current
    const way = pageX - start.current.pageX
    // Whoever scrolls doesn't move quite straight.
    if (way > FAR && way > 2 * Math.abs(pageY - start.current.pageY)) onSwipe()
  }
  return { onTouchStart: begin, onTouchEnd: end }
}
