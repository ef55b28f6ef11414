import { useRef, useState } from 'react'
import type { FlatList, FlatListProps, View } from 'react-native'
import type { Exchange } from './useConversation'

type Place = { offset: number; height: number; contentHeight: number }

const isEnd = ({ offset, height, contentHeight }: Place) => offset + height >= contentHeight - 2

/** Between the top of the list and a row that begins there. */
const MARGIN = 10

/**
 * Keeps the newest exchange in view until she scrolls up: a question at the end of the list, a long
 * answer from its beginning.
 */
export function useNewestInView(exchanges: Exchange[]) {
  const list = useRef<FlatList<Exchange>>(null)
  const box = useRef<View>(null)
  const row = useRef<View>(null)
  const place = useRef<Place>({ offset: 0, height: 0, contentHeight: 0 })
  const shown = useRef<Exchange>(undefined)
  const [isAtEnd, setAtEnd] = useState(true)

  /** A list stops at its end, however far it is sent. */
  function goTo(offset: number) {
    list.current?.scrollToOffset({ offset, animated: false })
    setAtEnd(isEnd({ ...place.current, offset }))
  }
  const goToEnd = () => goTo(place.current.contentHeight)

  /** Measures where the row begins: a list whose rows grow has only a vague idea of it. */
  const goToNewest = () =>
    box.current?.measureInWindow((_x, top) =>
      row.current?.measureInWindow((_left, rowTop) =>
        goTo(place.current.offset + rowTop - top - MARGIN),
      ),
    )

  function follow(wasAtEnd: boolean) {
    const newest = exchanges.at(-1)
    const last = shown.current
    shown.current = newest
    if (newest?.id !== last?.id) goToEnd()
    else if (!wasAtEnd) setAtEnd(isEnd(place.current))
    else if (newest !== last) goToNewest()
    else goToEnd()
  }

  const listProps: Partial<FlatListProps<Exchange>> = {
    scrollEventThrottle: 16,
    onScroll({ nativeEvent: { contentOffset, layoutMeasurement, contentSize } }) {
      const { height } = layoutMeasurement
      place.current = { offset: contentOffset.y, height, contentHeight: contentSize.height }
      setAtEnd(isEnd(place.current))
    },
    onLayout({ nativeEvent }) {
      const wasAtEnd = isEnd(place.current)
      place.current.height = nativeEvent.layout.height
      if (wasAtEnd) goToEnd()
    },
    onContentSizeChange(_width, contentHeight) {
      const wasAtEnd = isEnd(place.current)
      place.current.contentHeight = contentHeight
      follow(wasAtEnd)
    },
  }
  return { list, box, row, listProps, isAtEnd, goToEnd }
}
