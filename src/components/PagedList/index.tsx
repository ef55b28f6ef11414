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
  empty,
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
  const isEmpty = page > 0 && !hasFailed && (!isLoading || isPulled)

  return (
    <FlatList
      data={rows}
      keyExtractor={(row) => String(keyOf(row))}
      renderItem={({ item, index }) => renderRow(item, index)}
      windowSize={5}
      showsVerticalScrollIndicator={false}
      refreshControl={<RefreshControl refreshing={isPulled} onRefresh={pull} />}
      onEndReached={reachEnd}
      ListEmptyComponent={isEmpty ? (empty ?? <Empty />) : null}
      ListFooterComponent={
        <End isLoading={isLoading && !isPulled} hasFailed={hasFailed} onRetry={loadMore} />
      }
      contentContainerStyle={[styles.content, contentContainerStyle]}
      {...props}
    />
  )
}

type EndProps = { isLoading: boolean; hasFailed: boolean; onRetry: () => void }

function End({ isLoading, hasFailed, onRetry }: EndProps) {
  if (isLoading) return <LoadingFooter />
  if (!hasFailed) return null
  return (
    <Pressable role="button" style={styles.retry} onPress={onRetry}>
      <Text style={styles.retryText}>加载失败，点击重试</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingBottom: 20 },
  retry: { minHeight: 44, alignItems: 'center', justifyContent: 'center', padding: 8 },
  retryText: { color: '#555555', fontSize: 14 },
})
