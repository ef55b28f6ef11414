import { useRef, useState } from 'react'
import type { FlatList, FlatListProps, ViewStyle } from 'react-native'

type Place = { offset: number; height: number; contentHeight: number }

const isEnd = ({ offset, height, contentHeight }: Place) => offset + height >= contentHeight - 2

/** Keeps a list at its end while it grows, until she scrolls up to read back. */
export function useListEnd<Row>() {
  const list = useRef<FlatList<Row>>(null)
  const place = useRef<Place>({ offset: 0, height: 0, contentHeight: 0 })
  /** The list stays at its end, however it grows; the state is for what is drawn. */
  const follows = useRef(true)
  const [isAtEnd, setAtEnd] = useState(true)

  function stayAtEnd(isWanted: boolean) {
    follows.current = isWanted
    setAtEnd(isWanted)
  }

  function goToEnd() {
    stayAtEnd(true)
    // A list stops at its end, however far it is sent.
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
    // A browser that holds on to the rows in view would move the list as the oldest ones go.
    style: { overflowAnchor: isAtEnd ? 'none' : 'auto' } as ViewStyle,
    scrollEventThrottle: 16,
    onScroll({ nativeEvent: { contentOffset, layoutMeasurement, contentSize } }) {
      const { height } = layoutMeasurement
      const next = { offset: contentOffset.y, height, contentHeight: contentSize.height }
      const { offset, contentHeight } = place.current
      // The list may have grown since it was sent to its end: only a way up is hers. One to the end that
      // was known is not: old rows went before new ones came, and the list was shorter for a moment.
      const isHers = next.offset < offset && !isEnd({ ...next, contentHeight })
      if (isEnd(next)) stayAtEnd(true)
      else if (isHers) stayAtEnd(false)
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
