import { useRef } from 'react'
import type { FlatListProps, View } from 'react-native'
import { useListEnd } from '@/hooks/useListEnd'
import type { Exchange } from './useConversation'

/** The space above the newest exchange after the list has scrolled to it. */
const MARGIN = 10

/**
 * Keeps the newest exchange in view until the user scrolls up. A new question is shown at the end of the
 * list, and a long answer from its beginning.
 *
 * `box` is the ref of the view around the list, and `newestRow` that of the newest exchange.
 */
export function useNewestInView(exchanges: Exchange[]) {
  const { list, place, follows, isAtEnd, goToEnd, goTo, follow, ...end } = useListEnd<Exchange>()
  const box = useRef<View>(null)
  const newestRow = useRef<View>(null)
  const shown = useRef<Exchange>(undefined)

  /** Measures where the row begins, because `FlatList` only estimates it while rows grow. */
  const goToNewest = () =>
    box.current?.measureInWindow((_x, top) =>
      newestRow.current?.measureInWindow((_left, rowTop) =>
        goTo(place.current.offset + rowTop - top - MARGIN),
      ),
    )

  const listProps: Partial<FlatListProps<Exchange>> = {
    ...end.listProps,
    onContentSizeChange(_width, contentHeight) {
      place.current.contentHeight = contentHeight
      const newest = exchanges.at(-1)
      const last = shown.current
      shown.current = newest
      if (newest?.id !== last?.id) goToEnd()
      else if (follows.current && newest !== last) goToNewest()
      else follow()
    },
  }
  return { list, box, newestRow, listProps, isAtEnd, goToEnd }
}
