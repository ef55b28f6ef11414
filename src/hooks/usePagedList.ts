import { useRef, useState } from 'react'
import { asFailure, type Failure, isUnanswered } from '@/api/failure'
import { showFailure } from '@/components/Toast/toasts'
import { asPage, type Page, type PageQuery } from '@/services/page'
import { useLatestRequest } from './useLatestRequest'
import { useLoginChanges } from './useLoginChanges'
import { usePolling } from './usePolling'
import { useStableCallback } from './useStableCallback'
import { useUpToDate } from './useUpToDate'

type PageRequest = { pageIndex: number; pages: number }

type List<Row> = {
  filterKey?: string
  rows: Row[]
  /** The last page that is loaded; 0 before the first one. */
  page: number
  isLoading: boolean
  /** Why the page after `page` could not be loaded. */
  failure?: Failure
  /** The network has lost the response to this request. It is repeated until another one begins. */
  lost?: PageRequest
  hasMore: boolean
}

const NOT_LOADED: List<never> = {
  rows: [],
  page: 0,
  isLoading: false,
  hasMore: true,
}

type Options<Row> = {
  /** Identifies a row, by default with its `id`. A row without one is identified by its index. */
  keyOf?: (row: Row) => string | number
  pageSize?: number
  failureText?: string
  /** Reloads the list each time its screen is shown, because other screens change its rows. */
  isVolatile?: boolean
}

/**
 * Loads a list page by page, for `PagedList` to draw.
 *
 *     const list = usePagedList({ dataType, param }, (query) => dispatch(getMeetList(query)))
 *
 * `filters` also holds the chosen tab and, as `param`, the search text. When they change, the list starts
 * again, and late responses for the old ones are ignored. While another screen is shown, the list keeps
 * its rows.
 *
 * `change` and `remove` show at once what the user has done to a row.
 */
export function usePagedList<Row, Filters extends object>(
  filters: Filters,
  load: (query: Filters & PageQuery) => Promise<Page<Row>>,
  { keyOf = idOf, pageSize = 10, failureText = '列表加载失败', isVolatile }: Options<Row> = {},
) {
  const filterKey = JSON.stringify(filters)
  const [loaded, setLoaded] = useState<List<Row>>(NOT_LOADED)
  const ifCurrent = (one: List<Row>) => (one.filterKey === filterKey ? one : NOT_LOADED)
  const list = ifCurrent(loaded)
  const { begin } = useLatestRequest()
  const pending = useRef<PageRequest>(undefined)

  const update = (change: (known: List<Row>) => Partial<List<Row>>) =>
    setLoaded((latest) => {
      const known = ifCurrent(latest)
      return { ...known, filterKey, ...change(known) }
    })

  /** Requests one page, or the first `pages` at once. With `isQuiet`, only an answer changes the list. */
  async function request(pageIndex: number, pages = 1, isQuiet = false) {
    const isLatest = begin()
    const size = pages * pageSize
    if (!isQuiet) {
      pending.current = { pageIndex, pages }
      update(() => ({ isLoading: true, failure: undefined, lost: undefined }))
    }
    try {
      const { list: rows, count } = asPage(await load({ ...filters, pageIndex, pageSize: size }))
      if (!isLatest()) return
      pending.current = undefined
      update((known) => {
        const all = pageIndex === 1 ? rows : append(known.rows, rows, keyOf)
        const hasNewRows = pageIndex === 1 || all.length > known.rows.length
        // The server may send fewer pages than requested. The next request then continues after those.
        const isShortened = rows.length < Math.min(size, count ?? size)
        const loadedPages = isShortened ? Math.max(Math.floor(rows.length / pageSize), 1) : pages
        const page = pageIndex - 1 + loadedPages
        return {
          rows: all,
          page,
          isLoading: false,
          failure: undefined,
          lost: undefined,
          hasMore:
            count === undefined
              ? rows.length === loadedPages * pageSize && hasNewRows
              : rows.length > 0 && count > page * pageSize,
        }
      })
    } catch (reason) {
      const isLost = isUnanswered(reason)
      if (!isLatest() || (isQuiet && isLost)) return
      pending.current = undefined
      // If loaded pages can't be reloaded, their rows stay, and only a toast shows the failure.
      const isReload = pageIndex <= list.page
      const failure = isReload ? undefined : asFailure(reason, failureText)
      update(() => ({ isLoading: false, failure, lost: isLost ? { pageIndex, pages } : undefined }))
      if (isReload && !isQuiet) showFailure(reason, failureText)
    }
  }

  const { lost } = list
  usePolling(!!lost, async () => {
    if (lost && !pending.current) await request(lost.pageIndex, lost.pages, true)
  })

  /** Reloads all loaded pages, because the user may be at the end of the list. Pass 1 if she is at the top. */
  const refresh = useStableCallback((pages?: number) => request(1, pages ?? Math.max(list.page, 1)))

  /** Repeats the pending request, or else requests the next page, which may have failed before. */
  const retry = useStableCallback(() => {
    const { pageIndex, pages } = pending.current ?? { pageIndex: list.page + 1 }
    return request(pageIndex, pages)
  })

  const loadMore = useStableCallback(() => {
    // `isLoading` stays true until the last page that has arrived is rendered. Until then, `page` is too low.
    if (!pending.current && !list.isLoading && list.hasMore) retry()
  })

  /** Shows a changed row, and repeats a pending request, because its response may lack the change. */
  const change = useStableCallback((changed: Row) => {
    begin()
    const key = keyOf(changed)
    update(({ rows }) => ({ rows: rows.map((row) => (keyOf(row) === key ? changed : row)) }))
    if (pending.current) request(pending.current.pageIndex, pending.current.pages)
  })

  /** Removes a row, and reloads the last page, because a row of the next page has moved into it. */
  const remove = useStableCallback((gone: Row) => {
    begin()
    const key = keyOf(gone)
    update(({ rows }) => ({ rows: rows.filter((row) => keyOf(row) !== key) }))
    const { pageIndex, pages } = pending.current ?? { pageIndex: list.page }
    if (pending.current || list.hasMore) request(Math.min(pageIndex, list.page), pages)
  })

  const login = useLoginChanges({
    onSignOut() {
      begin()
      pending.current = undefined
      setLoaded(NOT_LOADED)
    },
  })
  const shownLogin = useRef(login)

  const loadWhenShown = useStableCallback(() => {
    const isNewLogin = shownLogin.current !== login
    shownLogin.current = login
    if (isVolatile || isNewLogin || (!list.page && !list.isLoading)) refresh()
  })
  useUpToDate(loadWhenShown, filterKey, login)

  const isSearch = 'param' in filters && !!filters.param
  const uniqueKeyOf = (row: Row) => keyOf(row) || `place ${list.rows.indexOf(row)}`
  return { ...list, isSearch, refresh, retry, loadMore, change, remove, keyOf: uniqueKeyOf }
}

export type PagedRows<Row> = Pick<
  ReturnType<typeof usePagedList<Row, object>>,
  | 'isSearch'
  | 'rows'
  | 'page'
  | 'isLoading'
  | 'failure'
  | 'hasMore'
  | 'refresh'
  | 'retry'
  | 'loadMore'
  | 'keyOf'
>

const idOf = (row: unknown) => (row as { id: string | number }).id

/** A new entry at the top of the list moves others to the next page. They must not be shown twice. */
function append<Row>(rows: Row[], more: Row[], keyOf: (row: Row) => string | number): Row[] {
  const known = new Set(rows.map(keyOf))
  return [...rows, ...more.filter((row) => !keyOf(row) || !known.has(keyOf(row)))]
}
