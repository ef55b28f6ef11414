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

  /** Measures where the row begins: a list whose rows grow has only a vague idea of it. */
  const goToNewest = () =>
    box.current?.measureInWindow((_x, top) =>
      row.current?.measureInWindow((_left, rowTop) => {
        const offset = place.current.offset + rowTop - top - MARGIN
        stayAtEnd(isEnd({ ...place.current, offset }))
        list.current?.scrollToOffset({ offset, animated: false })
      }),
    )

  function grow(contentHeight: number) {
    place.current.contentHeight = contentHeight
    const newest = exchanges.at(-1)
    const last = shown.current
    shown.current = newest
    if (newest?.id !== last?.id) goToEnd()
    else if (!follows.current) stayAtEnd(isEnd(place.current))
    else if (newest !== last) goToNewest()
    else goToEnd()
  }

  const listProps: Partial<FlatListProps<Exchange>> = {
    scrollEventThrottle: 16,
    onScroll({ nativeEvent: { contentOffset, layoutMeasurement, contentSize } }) {
      const { height } = layoutMeasurement
      const next = { offset: contentOffset.y, height, contentHeight: contentSize.height }
      // The list may have grown since it was sent to its end: only a way up is hers.
      if (isEnd(next)) stayAtEnd(true)
      else if (next.offset < place.current.offset) stayAtEnd(false)
      place.current = next
    },
    onLayout({ nativeEvent }) {
      place.current.height = nativeEvent.layout.height
      if (follows.current) goToEnd()
    },
    onContentSizeChange: (_width, contentHeight) => grow(contentHeight),
  }
  return { list, box, row, listProps, isAtEnd, goToEnd }
}
