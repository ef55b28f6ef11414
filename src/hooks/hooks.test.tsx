/*
 * Checks the hooks that load, page, submit and send, plus the state of a sheet, with responses
 * that arrive exactly when a test says so. `openRequests` collects the promises that a hook waits
 * for, and a test settles or refuses them by index; the expectations then look at the hook's
 * result, the number of requests and the toasts. The tests share the app's store, the toast spy
 * and `mockPage`, so a test that hides the page has to show it again. A sign-in is a token update
 * in that store.
 */
import {
  NavigationContext,
  type NavigationProp,
  type ParamListBase,
} from '@react-navigation/native'
import { act, render, renderHook, screen } from '@testing-library/react-native'
import { useEffect as mockEffect, type ReactNode } from 'react'
import { Text } from 'react-native'
import { Provider } from 'react-redux'
import { expiredLogin } from '@/api/failure'
import { session } from '@/api/session'
import { useSheet } from '@/components/Modal/useSheet'
import { Notice } from '@/components/Notice'
import { toast } from '@/components/Toast/toasts'
import { logout, updateToken } from '@/services/auth'
import type { Page } from '@/services/page'
import { store, useSelector } from '@/store'
import { pause } from '@/utils/pause'
import { useMessage } from './useMessage'
import { usePagedList } from './usePagedList'
import { useRecord } from './useRecord'
import { useSubmit } from './useSubmit'

/**
 * Jest moves `jest.mock` above the imports, and its factory may refer to outside variables only if
 * their names begin with `mock`; hence this name and the alias `mockEffect`. The object is changed
 * in place, so its readers find the current value.
 */
const mockPage = { isShown: true }
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // Replaces the library's focus handling by a plain effect, which runs while the page is shown
  // and is cleaned up once a render finds it hidden. `isShown` is read during rendering, so a test
  // that changes `mockPage` must also rerender, or the effect doesn't notice.
  useFocusEffect(effect: () => void) {
    const { isShown } = mockPage
    mockEffect(() => (isShown ? effect() : undefined), [effect, isShown])
  },
}))

/**
 * Offers `isFocused` alone, which reads `mockPage` at each call and so needs no new render.
 * Calling any other navigation method on this object would throw.
 */
const page = { isFocused: () => mockPage.isShown } as NavigationProp<ParamListBase>
const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <NavigationContext value={page}>{children}</NavigationContext>
  </Provider>
)
const toasts = jest.spyOn(toast, 'show').mockReturnValue(() => {})
// `mockClear` forgets the calls but keeps the replaced `show`, so `toasts.mock.calls` starts empty
// in each test.
beforeEach(() => toasts.mockClear())

/** Lets a test send the responses in any order. */
function openRequests<Value>() {
  // Grows by one with each `send`, so index 0 is the request that was sent first. Settled entries
  // stay in the list; therefore its length tells how often something was asked in total.
  const requests: { resolve: (value: Value) => void; reject: (failure: unknown) => void }[] = []
  const send = () =>
    new Promise<Value>((resolve, reject) => {
      requests.push({ resolve, reject })
    })
  // The asynchronous `act` also lets the state updates that follow from the promise finish, so the
  // result can be checked right afterwards. An index that has no request yet is ignored here, and
  // the mistake shows only in a later expectation.
  const settle = (index: number, value: Value) => act(async () => requests[index]?.resolve(value))
  const refuse = (index: number, failure: unknown) =>
    act(async () => requests[index]?.reject(failure))
  return { requests, send, settle, refuse }
}

/**
 * The tests use this as the failure of a request whose response got lost. It has no `code`, unlike
 * the server's refusal `{ code: 1, msg: '无权限' }` further down, which ends the repetitions.
 */
const lost = { msg: '网络有误' }
/**
 * Works only with fake timers. The asynchronous variant lets promises continue between the timers,
 * so a request that a timer starts is already in `requests` when this returns.
 */
const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000))

type RecordPageProps = { load: () => Promise<string>; hasNotice: boolean }

/**
 * With a notice, everything but the record goes to `Notice`; without one, the page never renders
 * the failure, and a toast has to show it.
 */
function RecordPage({ load, hasNotice }: RecordPageProps) {
  const { record, ...loading } = useRecord(1, load, '加载失败')
  return hasNotice ? <Notice {...loading} /> : <Text>{record}</Text>
}

describe('useRecord', () => {
  // Requests 0, 1 and 2 belong to the names a, b and c. The record of a has to vanish in the same
  // render that brings b, before any response, and the response for b comes after the one for c
  // and must change nothing.
  test('shows only the record that `name` identifies now, whichever response arrives last', async () => {
    const { send, settle } = openRequests<string>()
    const { result, rerender } = renderHook(
      ({ id }: { id: string }) => useRecord(id, send, '加载失败'),
      {
        wrapper,
        initialProps: { id: 'a' },
      },
    )
    await settle(0, 'A')
    expect(result.current.record).toBe('A')
    rerender({ id: 'b' })
    expect(result.current.record).toBeUndefined()
    expect(result.current.isLoading).toBe(true)
    rerender({ id: 'c' })
    await settle(2, 'C')
    await settle(1, 'B')
    expect(result.current).toMatchObject({ record: 'C', isLoading: false })
  })

  // A new token reloads in the background: the old record stays visible during request 1 and even
  // after it fails. Signing out is stricter, since request 2 was sent for the user who has left,
  // so its answer must not appear.
  test('keeps the record during a new sign-in, and drops it when the user signs out', async () => {
    const { requests, send, settle, refuse } = openRequests<string>()
    const { result } = renderHook(() => useRecord(1, send, '加载失败'), { wrapper })
    await settle(0, 'mine')
    await act(async () => store.dispatch(updateToken('second')))
    expect(requests).toHaveLength(2)
    expect(result.current).toMatchObject({ record: 'mine', isLoading: true })
    await refuse(1, { msg: '网络有误' })
    await act(() => pause(0))
    expect(result.current).toMatchObject({ record: 'mine', failure: expect.anything() })
    expect(toasts).toHaveBeenCalledWith('网络有误')

    act(() => void result.current.reload())
    await act(async () => store.dispatch(logout()))
    await settle(2, 'late')
    expect(result.current.record).toBeUndefined()
  })

  // `texts` lists the expected calls of the toast, each as an array of arguments. Together with
  // the number of texts on the screen it makes one display in either case: one toast and no text,
  // or no toast and one text.
  test.each([
    ['in a toast if the page has no notice', false, [['加载失败']]],
    ['in the notice of the page', true, []],
  ])('shows a failure once: %s', async (_, hasNotice, texts) => {
    const { send, refuse } = openRequests<string>()
    render(<RecordPage load={send} hasNotice={hasNotice} />, { wrapper })
    // The failure has no message of its own, so the text given to `useRecord` is shown.
    await refuse(0, {})
    await act(() => pause(0))
    expect(toasts.mock.calls).toEqual(texts)
    expect(screen.queryAllByText('加载失败')).toHaveLength(hasNotice ? 1 : 0)
  })

  test('keeps a failure until the next answer, and gives a press the record that it needs', async () => {
    const { requests, send, settle, refuse } = openRequests<string>()
    const { result } = renderHook(() => useRecord(1, send, '加载失败'), { wrapper })
    const failure = { msg: '加载失败' }
    await refuse(0, {})
    // The `catch` is attached at once, because the promise is rejected before the test awaits it,
    // and Node would report an unhandled rejection. It also turns the reason into the value of
    // `press`.
    let press = result.current.find().catch((reason) => reason)
    await act(() => pause(0))
    expect(result.current).toMatchObject({ isLoading: true, failure })
    await refuse(1, {})
    expect(await press).toEqual(failure)

    press = result.current.find()
    await settle(2, 'record')
    // The second `find` gets the record that is already there, without a request: the total below
    // is 3, for the first load and the two presses.
    expect([await press, await result.current.find()]).toEqual(['record', 'record'])
    expect(result.current.failure).toBeUndefined()
    // The press shows its failure itself.
    await act(() => pause(0))
    expect([requests.length, toasts.mock.calls]).toEqual([3, [['加载失败']]])
  })

  describe('if the network has lost a response', () => {
    beforeEach(() => void jest.useFakeTimers())
    // The tests outside this block wait for `pause(0)` in real time, which would never end if the
    // fake timers stayed.
    afterEach(() => void jest.useRealTimers())

    test('asks again until the server answers, and nothing on the page shows it before', async () => {
      const { requests, send, settle, refuse } = openRequests<string>()
      const { result } = renderHook(() => useRecord(1, send, '加载失败'), { wrapper })
      await refuse(0, lost)
      await wait(5)
      // Taken while request 1 is still under way, and compared after it has failed too: the
      // repetitions must leave the visible failure as it was.
      const { failure } = result.current
      await refuse(1, lost)
      await wait(10)
      expect(requests).toHaveLength(3)
      expect(result.current).toMatchObject({ isLoading: false, failure })
      await settle(2, 'record')
      // Ten minutes without another request show that the answer has ended the repetitions.
      await wait(600)
      expect(result.current.record).toBe('record')
      expect(result.current.failure).toBeUndefined()
      expect([requests.length, toasts.mock.calls]).toEqual([3, [['网络有误']]])
    })

    // The refusal replaces the text of the failure, but the user has already seen one toast for
    // this load, so none follows. No third request is sent in the next ten minutes.
    test('a refusal ends it without a second toast', async () => {
      const { requests, send, refuse } = openRequests<string>()
      const { result } = renderHook(() => useRecord(1, send, '加载失败'), { wrapper })
      await refuse(0, lost)
      await wait(5)
      await refuse(1, { code: 1, msg: '无权限' })
      await wait(600)
      expect(result.current.failure?.msg).toBe('无权限')
      expect([requests.length, toasts.mock.calls]).toEqual([2, [['网络有误']]])
    })

    test('a repetition that begins together with a visible request leaves no spinner behind', async () => {
      const { send, settle, refuse } = openRequests<string>()
      const { result } = renderHook(() => useRecord(1, send, '加载失败'), { wrapper })
      await refuse(0, lost)
      // Request 1 is the one of `reload`, which shows a spinner, and request 2 the silent one of
      // `recheck`. The silent one fails first, so the end of request 1 has to clear the spinner
      // although another request was sent after it.
      act(() => {
        result.current.reload()
        result.current.recheck()
      })
      await refuse(2, lost)
      await settle(1, 'record')
      expect(result.current.isLoading).toBe(false)
    })

    // The first row forbids repetition with `asksOnce` on a visible page; the second allows it but
    // hides the page. Either reason alone has to keep the count at one request for ten minutes.
    test.each([
      ['that changes something is only repeated by the user', true, true],
      ['is not repeated while another page is in view', false, false],
    ])('a request %s', async (_, asksOnce, isShown) => {
      const { requests, send, refuse } = openRequests<string>()
      const { rerender } = renderHook(() => useRecord(1, send, undefined, { asksOnce }), {
        wrapper,
      })
      await refuse(0, lost)
      // Hidden only after the request has failed, so a repetition may already be planned; the
      // rerender lets the effect of the focus see the change.
      mockPage.isShown = isShown
      rerender({})
      await wait(600)
      expect(requests).toHaveLength(1)
      mockPage.isShown = true
    })
  })

  // The token itself serves as `name`, so one sign-in gives the hook two reasons to load. The
  // expected 2 is the first load plus a single further one.
  test('loads once after a sign-in, even if `name` changes at the same moment', async () => {
    const { requests, send } = openRequests<string>()
    renderHook(
      () =>
        useRecord(
          useSelector(({ auth }) => auth.token),
          send,
        ),
      { wrapper },
    )
    await act(async () => store.dispatch(updateToken('third')))
    expect(requests).toHaveLength(2)
  })

  // Both hooks use the same `send`: request 0 is the change, request 1 the first load of the next
  // page. That load may have read the data before the change was saved, so the success of request
  // 0 has to cause request 2, although the hook that sent it is unmounted.
  test('loads again if a change on the previous page succeeds after that page was closed', async () => {
    const { requests, send, settle } = openRequests<string>()
    const earlier = renderHook(() => useSubmit(send, '保存失败'))
    act(() => void earlier.result.current.submit())
    earlier.unmount()
    const { result } = renderHook(() => useRecord(1, send), { wrapper })
    await settle(1, 'before')
    await settle(0, '')
    expect(requests).toHaveLength(3)
    await settle(2, 'after')
    expect(result.current.record).toBe('after')
  })

  // The user's change is newer than the answer to request 0, so the answer is dropped, but it
  // still has to end the loading.
  test('keeps what the user has changed when an older response arrives', async () => {
    const { send, settle } = openRequests<string>()
    const { result } = renderHook(() => useRecord(1, send), { wrapper })
    act(() => result.current.change('starred'))
    await settle(0, 'not yet starred')
    expect(result.current).toMatchObject({ record: 'starred', isLoading: false })
  })
})

describe('usePagedList', () => {
  type Row = { id: number }
  const rows = (...ids: number[]) => ids.map((id) => ({ id }))

  // Renders the list with two rows per page. `queries` and `requests` grow together, so
  // `queries[i]` is what request `i` asked for. The server's type allows null, which the hook's
  // loader doesn't; the cast lets a test send it anyway.
  function setUp() {
    const server = openRequests<Page<Row> | null>()
    const queries: object[] = []
    const hook = renderHook(
      ({ tab }: { tab: number }) =>
        usePagedList(
          { tab },
          (query) => {
            queries.push(query)
            return server.send() as Promise<Page<Row>>
          },
          { pageSize: 2 },
        ),
      { wrapper, initialProps: { tab: 1 } },
    )
    return { ...server, ...hook, queries }
  }

  // The second `loadMore` in a row sends nothing, and after the failure the same page is asked for
  // again: pages 1, 2, 2, 3. Row 4 comes twice, because the list has moved on the server, and is
  // shown once. `hasMore` is false with four rows of five, so duplicates don't make the list load
  // forever.
  test('loads a failed page again, and shows no row twice', async () => {
    const { result, queries, settle, refuse } = setUp()
    await settle(0, { list: rows(5, 4), count: 5 })
    act(() => result.current.loadMore())
    act(() => result.current.loadMore())
    await refuse(1, {})
    expect(result.current).toMatchObject({ rows: rows(5, 4), failure: { msg: '列表加载失败' } })
    expect(toasts).not.toHaveBeenCalled()

    act(() => result.current.loadMore())
    await settle(2, { list: rows(4, 3), count: 5 })
    act(() => result.current.loadMore())
    await settle(3, { list: rows(2), count: 5 })
    act(() => result.current.loadMore())
    expect(result.current).toMatchObject({ rows: rows(5, 4, 3, 2), hasMore: false })
    const page = (pageIndex: number) => ({ tab: 1, pageIndex, pageSize: 2 })
    expect(queries).toEqual([1, 2, 2, 3].map(page))
  })

  // Comparing by `id` would take all these rows for the same one, since each `id` is undefined.
  // `keyOf` must still give three different keys.
  test('shows all rows that have no id', async () => {
    const { result, settle } = setUp()
    const row = (name: string) => ({ name }) as never
    await settle(0, { list: [row('甲'), row('乙')], count: 3 })
    act(() => result.current.loadMore())
    await settle(1, { list: [row('丙')], count: 3 })
    expect(result.current.rows).toEqual([row('甲'), row('乙'), row('丙')])
    expect(new Set(result.current.rows.map(result.current.keyOf)).size).toBe(3)
  })

  test('does not request a page again that has arrived but is not rendered yet', async () => {
    const { result, queries, requests, settle } = setUp()
    await settle(0, { list: rows(5, 4), count: 5 })
    act(() => result.current.loadMore())
    // The response reaches the hook inside this `act`, but React renders only when it ends. So
    // `result.current` is still the one from before page 2, and its `loadMore` must know that page
    // 2 is there. After the render, the next call asks for page 3.
    await act(async () => {
      requests[1]?.resolve({ list: rows(3, 2), count: 5 })
      await pause(0)
      result.current.loadMore()
    })
    expect(queries).toHaveLength(2)
    act(() => result.current.loadMore())
    expect(queries).toHaveLength(3)
  })

  test('accepts an empty response as a list without rows', async () => {
    const { result, settle } = setUp()
    await settle(0, null)
    expect(result.current).toMatchObject({ rows: [], hasMore: false, page: 1 })
  })

  // Refresh, change and retry account for requests 2 to 4, and the last one is answered. It asks
  // for both loaded pages at once, as one page of 2 × 2 = 4 rows. These cover pages 1 and 2 of the
  // normal size, so `loadMore` continues with page 3.
  test('a refresh reloads all pages, even if a row changes or the user retries meanwhile', async () => {
    const { result, queries, settle } = setUp()
    await settle(0, { list: rows(5, 4), count: 5 })
    act(() => result.current.loadMore())
    await settle(1, { list: rows(3, 2), count: 5 })
    act(() => void result.current.refresh())
    act(() => result.current.change({ id: 3 }))
    act(() => void result.current.retry())
    await settle(4, { list: rows(6, 5, 4, 3), count: 6 })
    expect(queries.at(-1)).toEqual({ tab: 1, pageIndex: 1, pageSize: 4 })
    act(() => result.current.loadMore())
    await settle(5, { list: rows(2, 1), count: 6 })
    expect(queries.at(-1)).toEqual({ tab: 1, pageIndex: 3, pageSize: 2 })
    expect(result.current).toMatchObject({ rows: rows(6, 5, 4, 3, 2, 1), hasMore: false })
  })

  // The refresh of two pages gets two rows instead of four. Without a count, a short page normally
  // means the end, but here the next `loadMore` must still send request 3, or rows 3 and 2 would
  // be lost.
  test.each([5, undefined])('loads rows that a refresh lacked (count: %s)', async (count) => {
    const { result, settle } = setUp()
    await settle(0, { list: rows(5, 4), count })
    act(() => result.current.loadMore())
    await settle(1, { list: rows(3, 2), count })
    act(() => void result.current.refresh())
    await settle(2, { list: rows(5, 4), count })
    act(() => result.current.loadMore())
    await settle(3, { list: rows(3, 2), count })
    act(() => result.current.loadMore())
    await settle(4, { list: rows(1), count })
    expect(result.current).toMatchObject({ rows: rows(5, 4, 3, 2, 1), hasMore: false })
  })

  // The old rows stay, so the failure goes to a toast and not into `failure`, where the failed
  // page of `loadMore` is reported.
  test('keeps the rows if a refresh fails', async () => {
    const { result, settle, refuse } = setUp()
    await settle(0, { list: rows(2, 1), count: 2 })
    act(() => void result.current.refresh())
    await refuse(1, {})
    expect(toasts).toHaveBeenCalledWith('列表加载失败')
    expect(result.current).toMatchObject({ rows: rows(2, 1), failure: undefined, hasMore: false })
  })

  // Requests 1, 3 and 5 are silent repetitions of 0, 2 and 4. Request 5 is under way when row 2
  // changes, so its answer, row 9, is older than the change and is dropped; request 6 brings the
  // final rows. Only the lost refresh causes a toast.
  test('pages that the network has lost arrive without a press, and without a spinner', async () => {
    jest.useFakeTimers()
    const { result, queries, settle, refuse } = setUp()
    await refuse(0, lost)
    await wait(5)
    expect(result.current).toMatchObject({ rows: [], isLoading: false, failure: lost })
    await settle(1, { list: rows(4, 3), count: 4 })
    act(() => result.current.loadMore())
    await refuse(2, lost)
    await wait(5)
    await settle(3, { list: rows(2, 1), count: 4 })
    expect(result.current).toMatchObject({ rows: rows(4, 3, 2, 1), failure: undefined })
    expect(toasts).not.toHaveBeenCalled()

    // The response to a refresh.
    act(() => void result.current.refresh())
    await refuse(4, lost)
    await wait(5)
    // The row may have changed after the server had sent its response.
    act(() => result.current.change({ id: 2 }))
    await settle(5, { list: rows(9), count: 1 })
    await wait(10)
    await settle(6, { list: rows(5, 4, 3, 2), count: 5 })
    await wait(600)
    expect(result.current.rows).toEqual(rows(5, 4, 3, 2))
    expect([queries.length, toasts.mock.calls]).toEqual([7, [['网络有误']]])
    jest.useRealTimers()
  })

  // Page 2 is full and new, so there may be more. Page 3 is full too, but repeats rows 3 and 2,
  // and a server that keeps sending its last page must not cause endless loading.
  test('a list without a count has more pages while each page is full and has new rows', async () => {
    const { result, settle } = setUp()
    await settle(0, { list: rows(5, 4) })
    act(() => result.current.loadMore())
    await settle(1, { list: rows(3, 2) })
    expect(result.current.hasMore).toBe(true)
    act(() => result.current.loadMore())
    await settle(2, { list: rows(3, 2) })
    expect(result.current).toMatchObject({ rows: rows(5, 4, 3, 2), hasMore: false })
  })

  // Response 1 left out `isRead` because it was requested before the change, so the changed row
  // wins over it. Request 2 was sent afterwards, and its answer is accepted.
  test('keeps a changed row when an older response arrives', async () => {
    const { result, settle, requests } = setUp()
    await settle(0, { list: rows(2, 1), count: 2 })
    act(() => void result.current.refresh())
    const changed = { id: 1, isRead: true }
    act(() => result.current.change(changed))
    await settle(1, { list: rows(2, 1), count: 2 })
    expect(result.current.rows).toEqual([{ id: 2 }, changed])
    await settle(2, { list: [{ id: 2 }, changed], count: 2 })
    expect(result.current).toMatchObject({ rows: [{ id: 2 }, changed], isLoading: false })
    expect(requests).toHaveLength(3)
  })

  // Without row 5, the server's pages are 6 4, 3 2 and 1. Going on with page 3 would skip row 2,
  // which has moved to page 2; hence page 2 is loaded again, and row 3, already there, isn't added
  // twice.
  test('skips no row after another one is removed', async () => {
    const { result, queries, settle } = setUp()
    await settle(0, { list: rows(6, 5), count: 6 })
    act(() => result.current.loadMore())
    await settle(1, { list: rows(4, 3), count: 6 })
    act(() => result.current.remove({ id: 5 }))
    expect(result.current.rows).toEqual(rows(6, 4, 3))
    await settle(2, { list: rows(3, 2), count: 5 })
    act(() => result.current.loadMore())
    await settle(3, { list: rows(1), count: 5 })
    expect(result.current).toMatchObject({ rows: rows(6, 4, 3, 2, 1), hasMore: false })
    expect(queries.map((query) => (query as { pageIndex: number }).pageIndex)).toEqual([1, 2, 2, 3])
  })

  test('loads again after a sign-in, but only when its page is shown', async () => {
    const { rerender, requests, settle } = setUp()
    await settle(0, { list: rows(2, 1), count: 2 })
    // The rerender is needed because the replaced `useFocusEffect` reads `mockPage` while
    // rendering.
    const show = (isShown: boolean) => {
      mockPage.isShown = isShown
      rerender({ tab: 1 })
    }
    show(false)
    await act(async () => store.dispatch(updateToken('fourth')))
    expect(requests).toHaveLength(1)
    show(true)
    expect(requests).toHaveLength(2)
    await settle(1, { list: rows(2, 1), count: 2 })
    await act(async () => store.dispatch(updateToken('fifth')))
    expect(requests).toHaveLength(3)
  })

  // Request 0 belongs to tab 1 and request 1 to tab 2. The answer for tab 1 comes last and must
  // not replace the rows of tab 2.
  test('ignores a late response for earlier filters', async () => {
    const { result, rerender, settle } = setUp()
    rerender({ tab: 2 })
    await settle(1, { list: rows(20), count: 1 })
    await settle(0, { list: rows(10), count: 1 })
    expect(result.current.rows).toEqual(rows(20))
  })
})

describe('useSubmit', () => {
  test('sends once if the button is pressed twice, and can send again after an expired login', async () => {
    const { requests, send, settle, refuse } = openRequests<void>()
    const task = jest.fn(async () => {
      await send()
      toast.show('提交成功')
    })
    const { result } = renderHook(() => useSubmit(task, '提交失败'))
    // Both calls happen in one `act`, without a render between them, so the second press can't be
    // stopped by a rendered `isBusy` alone.
    act(() => {
      result.current.submit()
      result.current.submit()
    })
    expect(result.current.isBusy).toBe(true)
    await refuse(0, expiredLogin())
    expect(result.current.isBusy).toBe(false)
    // The expired login ends the attempt without a toast of its own, and the button is free again
    // for the next `submit`.
    expect(toasts).not.toHaveBeenCalled()

    act(() => void result.current.submit())
    await settle(1, undefined)
    expect(requests).toHaveLength(2)
    expect(toasts.mock.calls).toEqual([['提交成功']])
  })

  // The callback receives the text of a failure, and an empty text when there is none to show. The
  // second `submit` leaves the text in place while it waits; the expired login then clears it.
  test('keeps the text of a failure until the next response arrives', async () => {
    const { send, refuse } = openRequests<void>()
    let text = ''
    const { result, unmount } = renderHook(() =>
      useSubmit(send, '提交失败', (message) => {
        text = message
      }),
    )
    act(() => void result.current.submit())
    await refuse(0, {})
    act(() => void result.current.submit())
    expect(text).toBe('提交失败')
    await refuse(1, expiredLogin())
    expect(text).toBe('')

    // Once the form is closed, a toast shows the text.
    act(() => void result.current.submit())
    unmount()
    await refuse(2, { msg: '已截止' })
    expect([text, toasts.mock.calls]).toEqual(['', [['已截止']]])
  })

  // `session.isOverdue` is set after the page has closed and just before the refusal arrives, so
  // it alone decides about the toast. It is set back because the other tests share the session.
  test.each([
    ['a toast shows what has failed because the login has expired', true, [['提交失败']]],
    ['the next user sees no failure of the previous one', false, []],
  ])('after the page is closed, %s', async (_, isOverdue, texts) => {
    const { send, refuse } = openRequests<void>()
    const { result, unmount } = renderHook(() => useSubmit(send, '提交失败'))
    act(() => void result.current.submit())
    unmount()
    session.isOverdue = isOverdue
    await refuse(0, expiredLogin())
    session.isOverdue = false
    expect(toasts.mock.calls).toEqual(texts)
  })
})

// The first press finds an empty field and sends nothing; of the next two, one sends. The refusal
// leaves the text for another attempt, and the success of request 1 empties the field: two
// requests after four presses.
test('a message is sent once, and stays in its field until that succeeds', async () => {
  const { requests, send, settle, refuse } = openRequests<void>()
  const { result } = renderHook(() => useMessage(send), { wrapper })
  const { draft } = result.current
  const press = () => act(() => result.current.send())
  press()
  draft.set('留置针可以留几天？')
  press()
  press()
  await refuse(0, {})
  expect([draft.get(), toasts.mock.calls]).toEqual(['留置针可以留几天？', [['发送失败']]])
  press()
  await settle(1, undefined)
  expect([draft.get(), requests.length]).toEqual(['', 2])
})

test('a late response closes only the sheet that has sent the request', () => {
  const { result } = renderHook(() => useSheet<string>())
  act(() => result.current.open('年假'))
  // Kept from the first opening, as a request sent from that sheet would do. Called after the
  // second opening, it must not close the new content, while the current `close` does.
  const closeFirst = result.current.close
  act(() => result.current.close())
  act(() => result.current.open('病假'))
  act(closeFirst)
  expect(result.current.content).toBe('病假')
  act(() => result.current.close())
  expect(result.current.content).toBeUndefined()
})
