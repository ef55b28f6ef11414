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

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: (effect: () => void) => mockEffect(effect, [effect]),
}))

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>{children}</Provider>
)
const toasts = jest.spyOn(toast, 'show').mockReturnValue(() => {})
beforeEach(() => toasts.mockClear())

/** Requests that the test answers in its own order. */
function openRequests<Value>() {
  const requests: { resolve: (value: Value) => void; reject: (failure: unknown) => void }[] = []
  const send = () =>
    new Promise<Value>((resolve, reject) => {
      requests.push({ resolve, reject })
    })
  const settle = (index: number, value: Value) => act(async () => requests[index]?.resolve(value))
  const refuse = (index: number, failure: unknown) =>
    act(async () => requests[index]?.reject(failure))
  return { requests, send, settle, refuse }
}

type RecordPageProps = { load: () => Promise<string>; hasNotice: boolean }

function RecordPage({ load, hasNotice }: RecordPageProps) {
  const { record, ...loading } = useRecord(1, load, '加载失败')
  return hasNotice ? <Notice {...loading} /> : <Text>{record}</Text>
}

describe('useRecord', () => {
  test('shows only the record of this name, whichever answer comes last', async () => {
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
    expect(result.current).toMatchObject({ record: undefined, isLoading: true })
    rerender({ id: 'c' })
    await settle(2, 'C')
    await settle(1, 'B')
    expect(result.current).toMatchObject({ record: 'C', isLoading: false })
  })

  test('keeps what it shows through a new login, and loses it when the user signs out', async () => {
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

  test.each([
    ['by a toast where the page has no place for it', false, [['加载失败']]],
    ['in the place of the record', true, []],
  ])('says once why there is no record: %s', async (_, hasNotice, told) => {
    const { send, refuse } = openRequests<string>()
    render(<RecordPage load={send} hasNotice={hasNotice} />, { wrapper })
    await refuse(0, {})
    await act(() => pause(0))
    expect(toasts.mock.calls).toEqual(told)
    expect(screen.queryAllByText('加载失败')).toHaveLength(hasNotice ? 1 : 0)
  })

  test('asks once after a sign-in, also where that is another record', async () => {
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

  test('loads again what she sees when something works that she did on an earlier page', async () => {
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

  test('what the user has changed stays, whatever is still under way', async () => {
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

  function setUp() {
    const server = openRequests<Page<Row> | null>()
    const asked: object[] = []
    const hook = renderHook(
      ({ tab }: { tab: number }) =>
        usePagedList(
          { tab },
          (query) => {
            asked.push(query)
            return server.send() as Promise<Page<Row>>
          },
          { pageSize: 2 },
        ),
      { wrapper, initialProps: { tab: 1 } },
    )
    return { ...server, ...hook, asked }
  }

  test('asks again for a page that failed, and shows no row twice', async () => {
    const { result, asked, settle, refuse } = setUp()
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
    expect(asked).toEqual([1, 2, 2, 3].map(page))
  })

  test('rows that name themselves nowhere all show, each in its place', async () => {
    const { result, settle } = setUp()
    const row = (name: string) => ({ name }) as never
    await settle(0, { list: [row('甲'), row('乙')], count: 3 })
    act(() => result.current.loadMore())
    await settle(1, { list: [row('丙')], count: 3 })
    expect(result.current.rows).toEqual([row('甲'), row('乙'), row('丙')])
    expect(new Set(result.current.rows.map(result.current.keyOf)).size).toBe(3)
  })

  test('a page that has just come, and is not drawn yet, is not asked for again', async () => {
    const { result, asked, requests, settle } = setUp()
    await settle(0, { list: rows(5, 4), count: 5 })
    act(() => result.current.loadMore())
    await act(async () => {
      requests[1]?.resolve({ list: rows(3, 2), count: 5 })
      await pause(0)
      result.current.loadMore()
    })
    expect(asked).toHaveLength(2)
    act(() => result.current.loadMore())
    expect(asked).toHaveLength(3)
  })

  test('a list without rows may come as nothing', async () => {
    const { result, settle } = setUp()
    await settle(0, null)
    expect(result.current).toMatchObject({ rows: [], hasMore: false, page: 1 })
  })

  test('a refresh brings all that is shown, also after a change or another try meanwhile', async () => {
    const { result, asked, settle } = setUp()
    await settle(0, { list: rows(5, 4), count: 5 })
    act(() => result.current.loadMore())
    await settle(1, { list: rows(3, 2), count: 5 })
    act(() => void result.current.refresh())
    act(() => result.current.change({ id: 3 }))
    act(() => void result.current.retry())
    await settle(4, { list: rows(6, 5, 4, 3), count: 6 })
    expect(asked.at(-1)).toEqual({ tab: 1, pageIndex: 1, pageSize: 4 })
    act(() => result.current.loadMore())
    await settle(5, { list: rows(2, 1), count: 6 })
    expect(asked.at(-1)).toEqual({ tab: 1, pageIndex: 3, pageSize: 2 })
    expect(result.current).toMatchObject({ rows: rows(6, 5, 4, 3, 2, 1), hasMore: false })
  })

  test.each([5, undefined])('a refresh that is cut short leaves nothing out: %s', async (count) => {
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

  test('a refresh that failed leaves the list as it was', async () => {
    const { result, settle, refuse } = setUp()
    await settle(0, { list: rows(2, 1), count: 2 })
    act(() => void result.current.refresh())
    await refuse(1, {})
    expect(toasts).toHaveBeenCalledWith('列表加载失败')
    expect(result.current).toMatchObject({ rows: rows(2, 1), failure: undefined, hasMore: false })
  })

  test('a list without a count goes on while a page is full and brings new rows', async () => {
    const { result, settle } = setUp()
    await settle(0, { list: rows(5, 4) })
    act(() => result.current.loadMore())
    await settle(1, { list: rows(3, 2) })
    expect(result.current.hasMore).toBe(true)
    act(() => result.current.loadMore())
    await settle(2, { list: rows(3, 2) })
    expect(result.current).toMatchObject({ rows: rows(5, 4, 3, 2), hasMore: false })
  })

  test('a changed row stays as it is, also when an older answer is under way', async () => {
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

  test('where a row is taken out, the next one is not skipped', async () => {
    const { result, asked, settle } = setUp()
    await settle(0, { list: rows(6, 5), count: 6 })
    act(() => result.current.loadMore())
    await settle(1, { list: rows(4, 3), count: 6 })
    act(() => result.current.remove({ id: 5 }))
    expect(result.current.rows).toEqual(rows(6, 4, 3))
    await settle(2, { list: rows(3, 2), count: 5 })
    act(() => result.current.loadMore())
    await settle(3, { list: rows(1), count: 5 })
    expect(result.current).toMatchObject({ rows: rows(6, 4, 3, 2, 1), hasMore: false })
    expect(asked.map((query) => (query as { pageIndex: number }).pageIndex)).toEqual([1, 2, 2, 3])
  })

  test('the newest question wins', async () => {
    const { result, rerender, settle } = setUp()
    rerender({ tab: 2 })
    await settle(1, { list: rows(20), count: 1 })
    await settle(0, { list: rows(10), count: 1 })
    expect(result.current.rows).toEqual(rows(20))
  })
})

describe('useSubmit', () => {
  test('sends once, however often it is pressed, and goes on after a lapsed login', async () => {
    const { requests, send, settle, refuse } = openRequests<void>()
    const task = jest.fn(async () => {
      await send()
      toast.show('提交成功')
    })
    const { result } = renderHook(() => useSubmit(task, '提交失败'))
    act(() => {
      result.current.submit()
      result.current.submit()
    })
    expect(result.current.isBusy).toBe(true)
    await refuse(0, expiredLogin())
    expect(result.current.isBusy).toBe(false)
    expect(toasts).not.toHaveBeenCalled()

    act(() => void result.current.submit())
    await settle(1, undefined)
    expect(requests).toHaveLength(2)
    expect(toasts.mock.calls).toEqual([['提交成功']])
  })

  test('the text of a failure stays until the next answer, also that of a lapsed login', async () => {
    const { send, refuse } = openRequests<void>()
    let text = ''
    const { result, unmount } = renderHook(() =>
      useSubmit(send, '提交失败', (told) => {
        text = told
      }),
    )
    act(() => void result.current.submit())
    await refuse(0, {})
    act(() => void result.current.submit())
    expect(text).toBe('提交失败')
    await refuse(1, expiredLogin())
    expect(text).toBe('')

    // Once she has left, nobody would read it there.
    act(() => void result.current.submit())
    unmount()
    await refuse(2, { msg: '已截止' })
    expect([text, toasts.mock.calls]).toEqual(['', [['已截止']]])
  })

  test.each([
    ['her login has lapsed', true, [['提交失败']]],
    ['somebody else is here', false, []],
  ])('once she has left and %s, it tells what is due', async (_, isOverdue, told) => {
    const { send, refuse } = openRequests<void>()
    const { result, unmount } = renderHook(() => useSubmit(send, '提交失败'))
    act(() => void result.current.submit())
    unmount()
    session.isOverdue = isOverdue
    await refuse(0, expiredLogin())
    session.isOverdue = false
    expect(toasts.mock.calls).toEqual(told)
  })
})

test('a message goes out once, stays where that fails, and leaves the field then', async () => {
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

test('a late answer closes the sheet that has asked, and none that she has opened since', () => {
  const { result } = renderHook(() => useSheet<string>())
  act(() => result.current.open('年假'))
  const closeFirst = result.current.close
  act(() => result.current.close())
  act(() => result.current.open('病假'))
  act(closeFirst)
  expect(result.current.content).toBe('病假')
  act(() => result.current.close())
  expect(result.current.content).toBeUndefined()
})
