import { createContext, type RefObject, useContext, useRef } from 'react'
import type {
  GestureResponderEvent,
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollView,
} from 'react-native'
import { pageScroll } from '../pageScroll'

/** Whether the picture is drawn turned, for a phone that lies on its side. */
export const Turned = createContext(false)

/** Browsers scroll nothing that is drawn turned. There, a list over the picture follows the finger itself. */
export function useTurnedScroll(list: RefObject<ScrollView | null>) {
  const isTurned = useContext(Turned)
  const place = useRef(0)
  const start = useRef({ finger: 0, place: 0 })

  // What is down in the picture is left on the page.
  const fingerOf = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.touches[0]?.pageX ?? 0

  const follow = {
    style: pageScroll('none'),
    onTouchStart(event: GestureResponderEvent) {
      start.current = { finger: fingerOf(event), place: place.current }
    },
    onTouchMove(event: GestureResponderEvent) {
      const way = fingerOf(event) - start.current.finger
      list.current?.scrollTo({ y: start.current.place + way, animated: false })
    },
  }
  return {
    ...(isTurned && follow),
    scrollEventThrottle: 16,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      place.current = nativeEvent.contentOffset.y
    },
  }
}
