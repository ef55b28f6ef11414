import { NavigationContext } from '@react-navigation/native'
import { use, useLayoutEffect } from 'react'
import type { GestureResponderEvent } from 'react-native'

/** The longest time between the taps of a double tap, in milliseconds. */
const DOUBLE_TAP = 300
/** The greatest distance between the taps of a double tap, in points. */
const NEAR = 20

/** How long a finger may still be on its way to a button that has vanished, in milliseconds. */
const REACTION = 400

/** `pointerType` exists only in browsers. */
type Place = { pageX?: number; pageY?: number; pointerType?: string }

let last: { target: unknown; x: number; y: number; time: number } | undefined
let tappedAt = Number.NEGATIVE_INFINITY
let vanished = { isOnPage: false, time: Number.NEGATIVE_INFINITY }

/**
 * For a button that vanishes by itself, such as "重试" once the record has arrived. Something else may then be under
 * the finger that was about to press it, so for a moment no tap counts, except in a dialog or a sheet over the page.
 * If the user's own tap has made the button vanish, her next one counts.
 */
export function useVanishingButton(isShown: boolean) {
  const page = use(NavigationContext)
  useLayoutEffect(() => {
    if (!isShown) return
    return () => {
      const time = performance.now()
      const hasLeft = !!page && !page.isFocused()
      if (!hasLeft && time - tappedAt > REACTION) vanished = { isOnPage: !!page, time }
    }
  }, [isShown, page])
}

/**
 * Ignores a tap that was meant for something else: for a button that has just vanished or, as the second tap of a
 * double tap, for what the first one has covered with a page or a dialog.
 */
export const exceptStrayTap =
  (onPress: (event: GestureResponderEvent) => void, isOnPage = false) =>
  (event: GestureResponderEvent) => {
    const { pageX: x, pageY: y, pointerType }: Place = event?.nativeEvent ?? {}
    // Only fingers tap by accident, not keyboards, screen readers or mice.
    if (!x || !y || pointerType === 'mouse') return onPress(event)

    const now = performance.now()
    if (vanished.isOnPage === isOnPage && now - vanished.time < REACTION) return
    tappedAt = now

    const { currentTarget: target, timeStamp: time } = event
    const isSecond =
      !!last && time - last.time < DOUBLE_TAP && Math.hypot(x - last.x, y - last.y) < NEAR
    const isElsewhere = isSecond && last?.target !== target
    last = { target: isElsewhere ? last?.target : target, x, y, time }
    if (!isElsewhere) onPress(event)
  }
