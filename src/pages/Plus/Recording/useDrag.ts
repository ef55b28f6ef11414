import { useEffect, useState } from 'react'
import { Animated, type LayoutChangeEvent, PanResponder, useWindowDimensions } from 'react-native'
import { hasNativeDriver } from '@/components/nativeDriver'
import { usePageWidth } from '@/hooks/usePageWidth'
import { useStableCallback } from '@/hooks/useStableCallback'

type Place = { x: number; y: number }

const MARGIN = 8
/** Below the status bar and the header's first signs. */
const TOP = 48

const between = (least: number, most: number, value: number) =>
  Math.max(least, Math.min(most, value))

/** Lets a small thing be dragged over the screen. Let go, it moves to the nearer side. */
export function useDrag() {
  const pageWidth = usePageWidth()
  const { height: pageHeight } = useWindowDimensions()
  const [size, setSize] = useState({ width: 112, height: 44 })
  const right = pageWidth - size.width - MARGIN
  const bottom = pageHeight - size.height - MARGIN

  // It begins low at the right, above the buttons of a page.
  const [drag] = useState(() => {
    const start = { x: Math.max(MARGIN, right - 8), y: Math.max(TOP, bottom - 100) }
    return { from: start, to: start, shown: new Animated.ValueXY(start) }
  })

  const follow = useStableCallback(({ dx, dy }: { dx: number; dy: number }) => {
    drag.to = { x: drag.from.x + dx, y: drag.from.y + dy }
    drag.shown.setValue(drag.to)
  })
  const rest = useStableCallback((place: Place) => {
    drag.from = { x: between(MARGIN, right, place.x), y: between(TOP, bottom, place.y) }
    const toValue = drag.from
    Animated.spring(drag.shown, {
      toValue,
      bounciness: 0,
      useNativeDriver: hasNativeDriver,
    }).start()
  })
  const letGo = useStableCallback(() => {
    const isLeft = drag.to.x + size.width / 2 < pageWidth / 2
    rest({ x: isLeft ? MARGIN : right, y: drag.to.y })
  })

  // The window has turned, or the letters are larger.
  // biome-ignore lint/correctness/useExhaustiveDependencies: other edges are what matters.
  useEffect(() => rest(drag.from), [right, bottom, drag, rest])

  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.max(Math.abs(dx), Math.abs(dy)) > 3,
      onPanResponderMove: (_, way) => follow(way),
      onPanResponderRelease: letGo,
      onPanResponderTerminate: () => rest(drag.to),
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
