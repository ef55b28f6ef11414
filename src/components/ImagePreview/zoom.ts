import { Animated, type GestureResponderEvent, PanResponder } from 'react-native'

const MAX_SCALE = 5
/** How far a picture must be pulled down to close it. */
const CLOSING_DISTANCE = 80

type Touches = GestureResponderEvent['nativeEvent']['touches']

/** The centre between the fingers, and the distance between them. */
function gripOf(touches: Touches) {
  const [first, second = first] = touches
  if (!first || !second) return undefined
  return {
    x: (first.pageX + second.pageX) / 2,
    y: (first.pageY + second.pageY) / 2,
    distance: Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY),
    fingers: Math.min(touches.length, 2),
  }
}

/**
 * Lets the user zoom and move a picture with her fingers. A tap closes it, and so does pulling it down.
 * `onZoom` is called with whether the picture is zoomed in.
 */
export function createZoom(onClose: () => void, onZoom: (isLarge: boolean) => void) {
  const place = { x: 0, y: 0, scale: 1 }
  const shown = {
    x: new Animated.Value(0),
    y: new Animated.Value(0),
    scale: new Animated.Value(1),
  }
  let grip: ReturnType<typeof gripOf>
  let isTap = true

  function show() {
    for (const part of ['x', 'y', 'scale'] as const) shown[part].setValue(place[part])
  }

  function follow({ nativeEvent }: GestureResponderEvent) {
    const next = gripOf(nativeEvent.touches)
    // When a finger is added or lifted, the centre changes without a movement.
    if (grip && next && grip.fingers === next.fingers) {
      const growth = grip.distance ? next.distance / grip.distance : 1
      place.scale = Math.min(MAX_SCALE, Math.max(1, place.scale * growth))
      if (place.scale > 1) place.x += next.x - grip.x
      place.y += next.y - grip.y
    }
    grip = next
    show()
  }

  function release() {
    if (isTap || (place.scale === 1 && place.y > CLOSING_DISTANCE)) return onClose()
    if (place.scale === 1) Object.assign(place, { x: 0, y: 0 })
    show()
    onZoom(place.scale > 1)
  }

  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderGrant({ nativeEvent }) {
      grip = gripOf(nativeEvent.touches)
      isTap = true
    },
    onPanResponderMove(event, { dx, dy, numberActiveTouches }) {
      if (Math.hypot(dx, dy) > 8 || numberActiveTouches > 1) isTap = false
      if (!isTap) follow(event)
    },
    onPanResponderRelease: release,
    // The list may take over the gesture to show the next picture, but not while this one is zoomed in.
    onPanResponderTerminationRequest: () => place.scale === 1,
    onPanResponderTerminate() {
      Object.assign(place, { x: 0, y: 0 })
      show()
    },
  })

  const { x: translateX, y: translateY, scale } = shown
  return { panHandlers, transform: [{ translateX }, { translateY }, { scale }] }
}
