import { type ReactElement, useEffect, useRef, useState } from 'react'
import { type NativeScrollEvent, ScrollView, StyleSheet, View } from 'react-native'
import { useStableCallback } from '@/hooks/useStableCallback'
import { theme } from './theme'

type CarouselProps<Item> = {
  items: readonly Item[]
  keyOf: (item: Item) => string
  /** `isCopy` is true for the copies at both ends, which can't be pressed. */
  renderItem: (item: Item, isCopy: boolean) => ReactElement
  width: number
  /** By default the height of the highest item. */
  height?: number
  /** The time in milliseconds until the next item is shown. */
  interval?: number
  hasDots?: boolean
}

const TEN_SECONDS = 10_000

export const bannerHeight = (width: number) => (width * 9) / 16

/**
 * Shows one item at a time, and moves on when the user swipes or the time is over. To go round without
 * an end, there is a copy of the last item before the first one, and a copy of the first item behind the
 * last one. When a copy is reached, the carousel jumps to the item itself.
 */
export function Carousel<Item>(props: CarouselProps<Item>) {
  const { items, keyOf, renderItem, width, height, interval = TEN_SECONDS, hasDots = true } = props
  const scroll = useRef<ScrollView>(null)
  const count = items.length
  const pages = [...items.slice(-1), ...items, ...items.slice(0, 1)]
  const [page, setPage] = useState(1)

  const show = (page: number, animated = false) =>
    scroll.current?.scrollTo({ x: page * width, animated })
  const next = useStableCallback(() => show(page + 1, true))
  // Depends on `page`, so that the time starts again after each swipe.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above.
  useEffect(() => {
    if (count < 2) return
    const timer = setInterval(next, interval)
    return () => clearInterval(timer)
  }, [count, interval, next, page])

  function leaveCopy(page: number) {
    if (page === 0) show(count)
    else if (page > count) show(1)
  }
  function follow({ contentOffset: { x } }: NativeScrollEvent) {
    const nearest = Math.round(x / width)
    setPage(nearest)
    // A jump before the end of the movement would stop it.
    if (Math.abs(x - nearest * width) < 1) leaveCopy(nearest)
  }

  return (
    <View style={{ width, height }}>
      <ScrollView
        ref={scroll}
        horizontal
        pagingEnabled
        scrollEnabled={count > 1}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onLayout={() => show(page)}
        // The user may swipe again before the last movement has ended.
        onTouchStart={() => leaveCopy(page)}
        onScroll={({ nativeEvent }) => follow(nativeEvent)}
      >
        {pages.map((item, index) => {
          const isCopy = index === 0 || index > count
          return (
            <View
              key={isCopy ? `copy ${index}` : keyOf(item)}
              aria-hidden={isCopy}
              style={{ width, height }}
            >
              {renderItem(item, isCopy)}
            </View>
          )
        })}
      </ScrollView>
      {hasDots && count > 1 && (
        <View style={styles.dots} pointerEvents="none">
          {items.map((item, index) => (
            <View
              key={keyOf(item)}
              style={[styles.dot, index === (page - 1 + count) % count && styles.currentDot]}
            />
          ))}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  dots: { position: 'absolute', right: 20, bottom: 15, flexDirection: 'row', gap: 6 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: 'rgba(255, 255, 255, 0.5)' },
  currentDot: { width: 14, backgroundColor: theme.primaryColor },
})
