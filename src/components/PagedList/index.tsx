import { Fragment, type ReactElement, useRef } from 'react'
import { FlatList, type FlatListProps, StyleSheet, View } from 'react-native'
import type { PagedRows } from '@/hooks/usePagedList'
import { Empty } from '../Empty'
import { Notice } from '../Notice'
import { theme } from '../theme'
import { RefreshControl } from './RefreshControl'
import { usePull } from './usePull'

/** Props that `PagedList` sets itself. */
type ReservedProps =
  | 'data'
  | 'renderItem'
  | 'stickyHeaderIndices'
  | 'ListFooterComponent'
  | 'onLayout'
  | 'onContentSizeChange'
  | 'onScroll'
  | 'onEndReached'

type PagedListProps<Row> = Omit<FlatListProps<Row[]>, ReservedProps> & {
  list: PagedRows<Row>
  renderRow: (row: Row, index: number) => ReactElement | undefined
  /** Stays at the top while the rows scroll, such as the tabs of the list. */
  bar?: ReactElement
  /** Shown in place of the rows if there are none. */
  empty?: ReactElement
}

/**
 * Shows the rows of `usePagedList`. Only the visible ones and a few around them are rendered.
 *
 *     <PagedList list={list} renderRow={(meet) => <MeetCard meet={meet} />} />
 */
export function PagedList<Row>({
  list: { isSearch, rows, page, keyOf, isLoading, failure, refresh, retry, loadMore },
  renderRow,
  numColumns = 1,
  bar,
  empty,
  columnWrapperStyle,
  contentContainerStyle,
  ...props
}: PagedListProps<Row>) {
  const pull = usePull(() => refresh(1))

  // Used to decide when to load more rows. `onEndReached` isn't called if the list is shorter than the
  // screen, nor if the user has reached the end before the rows were rendered.
  const place = useRef({ offset: 0, window: 0, content: 0 })
  function move(to: Partial<typeof place.current>) {
    const { offset, window, content } = Object.assign(place.current, to)
    const screensLeft = (content - offset) / window - 1
    // After a failure, only the user can load more. Otherwise the request would be repeated at once.
    if (page && !failure && screensLeft <= 2) loadMore()
  }
  const isEmpty = page > 0 && !rows.length && !failure && (!isLoading || pull.refreshing)

  const lines = inLines(rows, numColumns)
  const drawLine = (line: Row[], index: number) => (
    <View style={numColumns > 1 && [styles.line, columnWrapperStyle]}>
      {line.map((row, place) => (
        <Fragment key={keyOf(row)}>{renderRow(row, index * numColumns + place)}</Fragment>
      ))}
    </View>
  )

  return (
    <FlatList
      // Only a line of the list can be sticky, so an empty line is added for the bar.
      data={bar ? [[], ...lines] : lines}
      stickyHeaderIndices={bar && [props.ListHeaderComponent ? 1 : 0]}
      keyExtractor={(line) => line.map(keyOf).join() || 'bar'}
      renderItem={({ item: line, index }) =>
        line.length ? (
          drawLine(line, bar ? index - 1 : index)
        ) : (
          <View style={styles.bar}>{bar}</View>
        )
      }
      windowSize={5}
      // Otherwise, the first press on a search result would only close the keyboard.
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      refreshControl={<RefreshControl {...pull} />}
      onLayout={({ nativeEvent }) => move({ window: nativeEvent.layout.height })}
      onContentSizeChange={(_, content) => move({ content })}
      onScroll={({ nativeEvent }) => move({ offset: nativeEvent.contentOffset.y })}
      ListFooterComponent={
        <>
          {isEmpty && (empty ?? <Empty text={isSearch ? '没有找到相关内容' : undefined} />)}
          {((isLoading && !pull.refreshing) || failure) && (
            <Notice isSmall={rows.length > 0} {...{ isLoading, failure, reload: retry }} />
          )}
        </>
      }
      contentContainerStyle={[styles.content, !rows.length && styles.whole, contentContainerStyle]}
      {...props}
    />
  )
}

function inLines<Row>(rows: Row[], columns: number): Row[][] {
  const count = Math.ceil(rows.length / columns)
  return Array.from({ length: count }, (_, i) => rows.slice(i * columns, (i + 1) * columns))
}

const styles = StyleSheet.create({
  content: { paddingBottom: 20 },
  // Only for an empty list: with rows, the content would be as high as the screen from the start. It would
  // then not grow with the next rows, and no more of them would be loaded.
  whole: { flexGrow: 1 },
  line: { flexDirection: 'row' },
  bar: { backgroundColor: theme.backgroundColor },
})
