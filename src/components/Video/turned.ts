import { createContext, type RefObject, useContext, useRef } from 'react'
import type {
  GestureResponderEvent,
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollView,
} from 'react-native'
import { pageScroll } from '../pageScroll'

/** Whether the player is rotated by 90 degrees, for a phone that is held sideways. */
export const Turned = createContext(false)

/** Browsers don't scroll a rotated list: in a rotated player, this moves the list with the finger. */
export function useTurnedScroll(list: RefObject<ScrollView | null>) {
  const isTurned = useContext(Turned)
  const offset = useRef(0)
  const start = useRef({ finger: 0, offset: 0 })

  // In a rotated player, the vertical axis is the horizontal one of the page.
  const fingerOf = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.touches[0]?.pageX ?? 0

  const follow = {
    style: pageScroll('none'),
    onTouchStart(event: GestureResponderEvent) {
      start.current = { finger: fingerOf(event), offset: offset.current }
    },
    onTouchMove(event: GestureResponderEvent) {
      const distance = fingerOf(event) - start.current.finger
      list.current?.scrollTo({ y: start.current.offset + distance, animated: false })
    },
  }
  return {
    ...(isTurned && follow),
    scrollEventThrottle: 16,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      offset.current = nativeEvent.contentOffset.y
    },
  }
}
