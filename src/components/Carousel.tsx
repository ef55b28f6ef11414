import { type ReactElement, useEffect, useRef, useState } from 'react'
import { type NativeScrollEvent, ScrollView, StyleSheet, View } from 'react-native'
import { useStable } from '@/hooks/useStable'
import { theme } from './theme'

type CarouselProps<Item> = {
  items: readonly Item[]
  keyOf: (item: Item) => string
  renderItem: (item: Item) => ReactElement
  width: number
  height: number
  /** How long each item stays before the next one comes by itself. */
  interval?: number
}

const TEN_SECONDS = 10_000

/** How high a picture of this width is; on tablets and computers it leaves room for the page. */
export const bannerHeight = (width: number) => Math.min((width * 9) / 16, 320)

/** One item at a time, moved by a finger or by itself; behind the last comes the first again. */
export function Carousel<Item>(props: CarouselProps<Item>) {
  const { items, keyOf, renderItem, width, height, interval = TEN_SECONDS } = props
  const scroll = useRef<ScrollView>(null)
  const [current, setCurrent] = useState(0)

  const next = useStable(() => {
    const index = (current + 1) % items.length
    scroll.current?.scrollTo({ x: index * width, animated: index > 0 })
  })
  // Each move starts the time anew, so that nothing slides away under a finger.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above.
  useEffect(() => {
    if (items.length < 2) return
    const timer = setInterval(next, interval)
    return () => clearInterval(timer)
  }, [items.length, interval, next, current])

  const follow = ({ contentOffset }: NativeScrollEvent) =>
    setCurrent(Math.round(contentOffset.x / width))

  return (
    <View style={{ width, height }}>
      <ScrollView
        ref={scroll}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => follow(nativeEvent)}
      >
        {items.map((item) => (
          <View key={keyOf(item)} style={{ width, height }}>
            {renderItem(item)}
          </View>
        ))}
      </ScrollView>
      {items.length > 1 && (
        <View style={styles.dots} pointerEvents="none">
          {items.map((item, index) => (
            <View key={keyOf(item)} style={[styles.dot, index === current && styles.currentDot]} />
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
