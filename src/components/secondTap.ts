import type { GestureResponderEvent } from 'react-native'

/** The longest time between two taps that belong together, in milliseconds. */
const DOUBLE_TAP = 300
/** How far apart a finger sets them, in points. */
const NEAR = 20

/** Browsers also say what has pressed. */
type Place = { pageX?: number; pageY?: number; pointerType?: string }

let last: { target: unknown; x: number; y: number; time: number } | undefined

/**
 * Whoever taps twice means one thing. Where the first tap has led to another page or opened a dialog,
 * the second one would press whatever has come to lie under the finger.
 */
export const exceptSecondTap =
  (onPress: (event: GestureResponderEvent) => void) => (event: GestureResponderEvent) => {
    const { pageX: x, pageY: y, pointerType }: Place = event?.nativeEvent ?? {}
    // Only a finger taps twice by accident: not a keyboard, a screen reader or a mouse.
    if (!x || !y || pointerType === 'mouse') return onPress(event)

    const { currentTarget: target, timeStamp: time } = event
    const isSecond =
      !!last && time - last.time < DOUBLE_TAP && Math.hypot(x - last.x, y - last.y) < NEAR
    const isElsewhere = isSecond && last?.target !== target
    last = { target: isElsewhere ? last?.target : target, x, y, time }
    if (!isElsewhere) onPress(event)
  }
