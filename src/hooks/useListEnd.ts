import { useRef, useState } from 'react'
import type { FlatList, FlatListProps, ViewStyle } from 'react-native'

type Place = { offset: number; height: number; contentHeight: number }

const isEnd = ({ offset, height, contentHeight }: Place) => offset + height >= contentHeight - 2

/** Keeps a list scrolled to its end while it grows, until the user scrolls up. */
export function useListEnd<Row>() {
  const list = useRef<FlatList<Row>>(null)
  const place = useRef<Place>({ offset: 0, height: 0, contentHeight: 0 })
  /** The same as `isAtEnd`, but up to date before the next render. */
  const follows = useRef(true)
  const [isAtEnd, setAtEnd] = useState(true)

  function stayAtEnd(isWanted: boolean) {
    follows.current = isWanted
    setAtEnd(isWanted)
  }

  function goToEnd() {
    stayAtEnd(true)
    // This offset is larger than any possible one, so the list stops at its end.
    list.current?.scrollToOffset({ offset: place.current.contentHeight, animated: false })
  }

  function goTo(offset: number) {
    stayAtEnd(isEnd({ ...place.current, offset }))
    list.current?.scrollToOffset({ offset, animated: false })
  }

  function follow() {
    if (follows.current) goToEnd()
    else stayAtEnd(isEnd(place.current))
  }

  const listProps = {
    // The browser's scroll anchoring would move the list away from its end when the oldest rows are removed.
    style: { overflowAnchor: isAtEnd ? 'none' : 'auto' } as ViewStyle,
    scrollEventThrottle: 16,
    onScroll({ nativeEvent: { contentOffset, layoutMeasurement, contentSize } }) {
      const { height } = layoutMeasurement
      const next = { offset: contentOffset.y, height, contentHeight: contentSize.height }
      const { offset, contentHeight } = place.current
      // When the list moves up, the user has scrolled. But if it moves to its last known end, the browser has
      // moved it: old rows were removed a moment before new ones were added.
      const isByUser = next.offset < offset && !isEnd({ ...next, contentHeight })
      if (isEnd(next)) stayAtEnd(true)
      else if (isByUser) stayAtEnd(false)
      place.current = next
    },
    onLayout({ nativeEvent }) {
      place.current.height = nativeEvent.layout.height
      if (follows.current) goToEnd()
    },
    onContentSizeChange(_width, contentHeight) {
      place.current.contentHeight = contentHeight
      follow()
    },
  } satisfies Partial<FlatListProps<Row>>

  return { list, place, follows, listProps, isAtEnd, goToEnd, goTo, follow }
}
