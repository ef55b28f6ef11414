import { type ReactElement, useState } from 'react'
import { FlatList, type FlatListProps, Pressable, StyleSheet, Text } from 'react-native'
import type { PagedRows } from '@/hooks/usePagedList'
import { Empty } from '../Empty'
import { LoadingFooter } from '../LoadingFooter'
import { RefreshControl } from './RefreshControl'

type PagedListProps<Row> = Omit<FlatListProps<Row>, 'data' | 'renderItem'> & {
  list: PagedRows<Row>
  renderRow: (row: Row, index: number) => ReactElement
  /** Stands where the rows would be, when there are none. */
  empty?: ReactElement
}

/**
 * Draws what `usePagedList` loads; the rows in view, and a few around them.
 *
 *     <PagedList list={list} renderRow={(meet) => <MeetCard meet={meet} />} />
 */
export function PagedList<Row>({
  list: { rows, page, keyOf, isLoading, hasFailed, refresh, loadMore },
  renderRow,
  empty = <Empty />,
  contentContainerStyle,
  ...props
}: PagedListProps<Row>) {
  const [isPulled, setPulled] = useState(false)

  async function pull() {
    setPulled(true)
    await refresh()
    setPulled(false)
  }

  // After a failure only a press asks again: the end of the list stays in view.
  const reachEnd = () => {
    if (page && !hasFailed) loadMore()
  }
  return (
    <FlatList
      data={rows}
      keyExtractor={(row) => String(keyOf(row))}
      renderItem={({ item, index }) => renderRow(item, index)}
      windowSize={5}
      showsVerticalScrollIndicator={false}
      refreshControl={<RefreshControl refreshing={isPulled} onRefresh={pull} />}
      onEndReached={reachEnd}
      ListEmptyComponent={page && !hasFailed && (!isLoading || isPulled) ? empty : null}
      ListFooterComponent={
        hasFailed ? (
          <RetryFooter onPress={loadMore} />
        ) : isLoading && !isPulled ? (
          <LoadingFooter />
        ) : null
      }
      contentContainerStyle={[styles.content, contentContainerStyle]}
      {...props}
    />
  )
}

const RetryFooter = ({ onPress }: { onPress: () => void }) => (
  <Pressable role="button" style={styles.retry} onPress={onPress}>
    <Text style={styles.retryText}>加载失败，点击重试</Text>
  </Pressable>
)

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingBottom: 20 },
  retry: { minHeight: 44, alignItems: 'center', justifyContent: 'center', padding: 8 },
  retryText: { color: '#555555', fontSize: 14 },
})
