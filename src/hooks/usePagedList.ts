import { useRef, useState } from 'react'
import { asFailure, type Failure } from '@/api/failure'
import { showFailure } from '@/components/Toast/toasts'
import { asPage, type Page, type PageQuery } from '@/services/page'
import { useLatestRequest } from './useLatestRequest'
import { useLogin } from './useLogin'
import { useStableCallback } from './useStableCallback'
import { useUpToDate } from './useUpToDate'

type List<Row> = {
  question?: string
  rows: Row[]
  /** The last page that has come; 0 before the first one. */
  page: number
  isLoading: boolean
  /** Why the page after `page` could not be loaded. */
  failure?: Failure
  hasMore: boolean
}

const UNASKED: List<never> = {
  rows: [],
  page: 0,
  isLoading: false,
  hasMore: true,
}

type Options<Row> = {
  /** What makes a row the same row, such as its `id`. One without it is known by its place. */
  keyOf?: (row: Row) => string | number
  pageSize?: number
  failureText?: string
  /** Loads again each time its screen comes back, for rows that other screens change. */
  isVolatile?: boolean
}

/**
 * Loads a list page by page, for `PagedList` to draw.
 *
 *     const list = usePagedList({ dataType, param }, (query) => dispatch(getMeetList(query)))
 *
 * `question` holds the tabs, filters and, as `param`, the search text; another question starts the list again,
 * and answers to the old one are dropped. A list keeps its rows and its place while its screen is
 * away.
 *
 * `change` and `remove` show in place what she has done to one row.
 */
export function usePagedList<Row, Question extends object>(
  question: Question,
  load: (query: Question & PageQuery) => Promise<Page<Row>>,
  { keyOf = idOf, pageSize = 10, failureText = '列表加载失败', isVolatile }: Options<Row> = {},
) {
  const name = JSON.stringify(question)
  const [answer, setAnswer] = useState<List<Row>>(UNASKED)
  const listOf = (one: List<Row>) => (one.question === name ? one : UNASKED)
  const list = listOf(answer)
  const { begin } = useLatestRequest()
  /** What is on its way. */
  const asked = useRef<{ pageIndex: number; pages: number }>(undefined)

  const update = (change: (known: List<Row>) => Partial<List<Row>>) =>
    setAnswer((latest) => {
      const known = listOf(latest)
      return { ...known, question: name, ...change(known) }
    })

  /** Asks for one page, or for the first `pages` at once. */
  const ask = useStableCallback(async (pageIndex: number, pages: number = 1) => {
    const isAwaited = begin()
    const size = pages * pageSize
    asked.current = { pageIndex, pages }
    update(() => ({ isLoading: true, failure: undefined }))
    try {
      const { list: rows, count } = asPage(await load({ ...question, pageIndex, pageSize: size }))
      if (!isAwaited()) return
      asked.current = undefined
      update((known) => {
        const all = pageIndex === 1 ? rows : append(known.rows, rows, keyOf)
        const isLonger = pageIndex === 1 || all.length > known.rows.length
        // A server may send fewer pages at once than it is asked for: the next one follows on those.
        const isCut = rows.length < Math.min(size, count ?? size)
        const come = isCut ? Math.max(Math.floor(rows.length / pageSize), 1) : pages
        const page = pageIndex - 1 + come
        return {
          rows: all,
          page,
          isLoading: false,
          hasMore:
            count === undefined
              ? rows.length === come * pageSize && isLonger
              : rows.length > 0 && count > page * pageSize,
        }
      })
    } catch (reason) {
      if (!isAwaited()) return
      asked.current = undefined
      // A page that comes again in vain leaves the rows as they are, and they don't tell.
      const isKnown = pageIndex <= list.page
      const failure = isKnown ? undefined : asFailure(reason, failureText)
      update(() => ({ isLoading: false, failure }))
      if (isKnown) showFailure(reason, failureText)
    }
  })

  /** Loads again whatever is shown: she may stand at its end. At its top, one page is enough. */
  const refresh = useStableCallback((pages: number = Math.max(list.page, 1)) => ask(1, pages))

  /** Asks again for what doesn't come, or for the page that failed. */
  const retry = useStableCallback(() => {
    const { pageIndex, pages } = asked.current ?? { pageIndex: list.page + 1 }
    return ask(pageIndex, pages)
  })

  const loadMore = useStableCallback(() => {
    // A page that has just come counts once it is drawn: until then the next one would be the same.
    if (!asked.current && !list.isLoading && list.hasMore) retry()
  })

  /** Shows a row as the user has changed it. An answer that is under way may not know of it yet. */
  const change = useStableCallback((changed: Row) => {
    const key = keyOf(changed)
    update(({ rows }) => ({ rows: rows.map((row) => (keyOf(row) === key ? changed : row)) }))
    if (asked.current) ask(asked.current.pageIndex, asked.current.pages)
  })

  /** Takes out a row that is gone. The first one of the next page has moved up into this one. */
  const remove = useStableCallback((gone: Row) => {
    const key = keyOf(gone)
    update(({ rows }) => ({ rows: rows.filter((row) => keyOf(row) !== key) }))
    const { pageIndex, pages } = asked.current ?? { pageIndex: list.page }
    if (asked.current || list.hasMore) ask(Math.min(pageIndex, list.page), pages)
  })

  const appear = useStableCallback(() => {
    if (isVolatile || (!list.page && !list.isLoading)) refresh()
  })
  useUpToDate(appear, name)

  useLogin({
    onSignIn: refresh,
    onSignOut() {
      begin()
      asked.current = undefined
      setAnswer(UNASKED)
    },
  })

  const isSearch = 'param' in question && !!question.param
  const nameOf = (row: Row) => keyOf(row) || `place ${list.rows.indexOf(row)}`
  return { ...list, isSearch, refresh, retry, loadMore, change, remove, keyOf: nameOf }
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

/** A new entry at the top pushes others onto the next page; they must not show twice. */
function append<Row>(rows: Row[], more: Row[], keyOf: (row: Row) => string | number): Row[] {
  const known = new Set(rows.map(keyOf))
  return [...rows, ...more.filter((row) => !keyOf(row) || !known.has(keyOf(row)))]
}
