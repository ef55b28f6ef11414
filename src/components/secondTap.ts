import type { GestureResponderEvent } from 'react-native'

/** The longest time between the taps of a double tap, in milliseconds. */
const DOUBLE_TAP = 300
/** The greatest distance between the taps of a double tap, in points. */
const NEAR = 20

/** `pointerType` exists only in browsers. */
type Place = { pageX?: number; pageY?: number; pointerType?: string }

let last: { target: unknown; x: number; y: number; time: number } | undefined

/**
 * Ignores the second tap of a double tap if it hits another target: the first tap may have opened a page or
 * a dialog, and the user doesn't want to press what is now under her finger.
 */
export const exceptSecondTap =
  (onPress: (event: GestureResponderEvent) => void) => (event: GestureResponderEvent) => {
    const { pageX: x, pageY: y, pointerType }: Place = event?.nativeEvent ?? {}
    // Only fingers double-tap by accident, not keyboards, screen readers or mice.
    if (!x || !y || pointerType === 'mouse') return onPress(event)

    const { currentTarget: target, timeStamp: time } = event
    const isSecond =
      !!last && time - last.time < DOUBLE_TAP && Math.hypot(x - last.x, y - last.y) < NEAR
    const isElsewhere = isSecond && last?.target !== target
    last = { target: isElsewhere ? last?.target : target, x, y, time }
    if (!isElsewhere) onPress(event)
  }
