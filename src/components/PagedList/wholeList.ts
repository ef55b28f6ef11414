import type { Failure } from '@/api/failure'
import type { PagedRows } from '@/hooks/usePagedList'

type Loaded<Row> = {
  record?: Row[]
  isLoading: boolean
  failure?: Failure
  reload: () => Promise<void>
}

/**
 * Shows a list that `useRecord` has loaded in a `PagedList`, which renders only the visible rows:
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
  failure: record || isLoading ? undefined : failure,
  hasMore: false,
  refresh: reload,
  retry: reload,
  loadMore() {},
  keyOf,
})
