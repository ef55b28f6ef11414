import type { Failure } from '@/api/failure'
import type { PagedRows } from '@/hooks/usePagedList'

/** Rows that `useRecord` has loaded, all at once. */
type Loaded<Row> = {
  record?: Row[]
  isLoading: boolean
  failure?: Failure
  reload: () => Promise<void>
}

/**
 * Shows such rows in a `PagedList`, which renders only the visible ones:
 *
 *     <PagedList list={wholeList(lessons)} renderRow={(lesson) => <LessonRow lesson={lesson} />} />
 */
export const wholeList = <Row>(
  { record, isLoading, failure, reload }: Loaded<Row>,
  keyOf: PagedRows<Row>['keyOf'] = (row) => (row as { id: string }).id,
): PagedRows<Row> => ({
  isSearch: false,
  rows: record ?? [],
  page: record ? 1 : 0,
  isLoading: isLoading && !record,
  failure: record ? undefined : failure,
  hasMore: false,
  refresh: reload,
  retry: reload,
  loadMore() {},
  keyOf,
})
