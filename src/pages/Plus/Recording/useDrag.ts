import { useEffect, useState } from 'react'
import { Animated, type LayoutChangeEvent, PanResponder, useWindowDimensions } from 'react-native'
import { hasNativeDriver } from '@/components/nativeDriver'
import { usePageWidth } from '@/hooks/usePageWidth'
import { useStableCallback } from '@/hooks/useStableCallback'

type Place = { x: number; y: number }

const MARGIN = 8
/** Keeps the status bar and the top of the header free. */
const TOP = 48

const between = (least: number, most: number, value: number) =>
  Math.max(least, Math.min(most, value))

/** Lets the user drag a small view over the screen. When she releases it, it moves to the nearer side. */
export function useDrag() {
  const pageWidth = usePageWidth()
  const { height: pageHeight } = useWindowDimensions()
  const [size, setSize] = useState({ width: 112, height: 44 })
  const right = pageWidth - size.width - MARGIN
  const bottom = pageHeight - size.height - MARGIN

  // The view starts at the bottom right, above the buttons of a page.
  const [drag] = useState(() => {
    const start = { x: Math.max(MARGIN, right - 8), y: Math.max(TOP, bottom - 100) }
    return { from: start, to: start, shown: new Animated.ValueXY(start) }
  })

  const follow = useStableCallback(({ dx, dy }: { dx: number; dy: number }) => {
    drag.to = { x: drag.from.x + dx, y: drag.from.y + dy }
    drag.shown.setValue(drag.to)
  })
  const moveInside = useStableCallback((place: Place) => {
    drag.from = { x: between(MARGIN, right, place.x), y: between(TOP, bottom, place.y) }
    const toValue = drag.from
    Animated.spring(drag.shown, {
      toValue,
      bounciness: 0,
      useNativeDriver: hasNativeDriver,
    }).start()
  })
  const release = useStableCallback(() => {
    const isLeft = drag.to.x + size.width / 2 < pageWidth / 2
    moveInside({ x: isLeft ? MARGIN : right, y: drag.to.y })
  })

  // The edges change when the user rotates the device or chooses another font size.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the view only has to move when the edges change.
  useEffect(() => moveInside(drag.from), [right, bottom, drag, moveInside])

  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.max(Math.abs(dx), Math.abs(dy)) > 3,
      onPanResponderMove: (_, distance) => follow(distance),
      onPanResponderRelease: release,
      onPanResponderTerminate: () => moveInside(drag.to),
    }),
  )

  return {
    place: { transform: drag.shown.getTranslateTransform() },
    panHandlers,
    onLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      setSize((old) =>
        old.width === layout.width && old.height === layout.height
          ? old
          : { width: layout.width, height: layout.height },
      ),
  }
}
