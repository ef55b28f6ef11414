import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { FlatList, Text } from 'react-native'
import type { Failure } from '@/api/failure'
import { PagedList } from '.'

type Row = { id: number }

const list = {
  isSearch: false,
  rows: [] as Row[],
  page: 1,
  isLoading: false,
  failure: undefined as Failure | undefined,
  hasMore: true,
  refresh: jest.fn(),
  retry: jest.fn(),
  loadMore: jest.fn(),
  keyOf: (row: Row) => row.id,
}
const draw = (state: Partial<typeof list>) => (
  <PagedList list={{ ...list, ...state }} renderRow={({ id }) => <Text>第{id}行</Text>} />
)
beforeEach(() => jest.clearAllMocks())

const failure = { msg: '网络有误' }
const rows = Array.from({ length: 1000 }, (_, id) => ({ id }))
const signs = ['加载中', '暂无内容', '没有找到相关内容', '网络有误']

test.each([
  ['shows nothing before the first request', { page: 0 }, []],
  ['shows a spinner while the first page loads', { page: 0, isLoading: true }, ['加载中']],
  ['says that there are no rows', {}, ['暂无内容']],
  ['says that a search has found nothing', { isSearch: true }, ['没有找到相关内容']],
  ['shows why the first page has failed', { page: 0, failure }, ['网络有误']],
  ['shows a spinner while the next page loads', { rows, isLoading: true }, ['加载中']],
  ['shows why the next page has failed', { rows, failure }, ['网络有误']],
  ['shows only the rows while no page loads', { rows }, []],
])('%s', (_, state, shown) => {
  render(draw(state))
  expect(signs.filter((sign) => screen.queryByText(sign))).toEqual(shown)
})

test('of 1,000 rows, only the first ones are rendered', () => {
  render(draw({ rows }))
  expect(screen.getAllByText(/第.*行/)).toHaveLength(10)
})

test('shows several rows side by side, and the bar above them also in an empty list', () => {
  const drawn = (some: Row[]) => (
    <PagedList
      list={{ ...list, rows: some }}
      numColumns={2}
      bar={<Text>筛选</Text>}
      ListHeaderComponent={<Text>横幅</Text>}
      renderRow={({ id }, index) => <Text>{`${index}: ${id}`}</Text>}
    />
  )
  render(drawn([{ id: 7 }, { id: 8 }, { id: 9 }]))
  const texts = () => screen.getAllByText(/./).map(({ children }) => children[0])
  expect(texts()).toEqual(['横幅', '筛选', '0: 7', '1: 8', '2: 9'])
  screen.rerender(drawn([]))
  expect(texts()).toEqual(['横幅', '筛选', '暂无内容'])
})

test.each([
  ['in the middle of the list', { content: 10_000, offset: 5000 }, 0],
  ['near the end of the list', { content: 10_000, offset: 9000 }, 1],
  ['in a list shorter than the screen', { content: 300 }, 1],
])(
  '%s (%j), more rows are requested %i times, and never after a failure',
  (_, { content, offset }: { content: number; offset?: number }, asked) => {
    const scroll = (state: Partial<typeof list>) => {
      screen.rerender(draw(state))
      const drawn = screen.UNSAFE_getByType(FlatList)
      fireEvent(drawn, 'layout', { nativeEvent: { layout: { height: 800 } } })
      if (offset) fireEvent(drawn, 'scroll', { nativeEvent: { contentOffset: { y: offset } } })
      list.loadMore.mockClear()
      fireEvent(drawn, 'contentSizeChange', 390, content)
    }
    render(draw({}))
    scroll({ rows })
    expect(list.loadMore).toHaveBeenCalledTimes(asked)
    scroll({ rows, failure })
    expect(list.loadMore).not.toHaveBeenCalled()
  },
)

test('after a failure, a press on the button tries again', () => {
  render(draw({ rows, failure }))
  fireEvent.press(screen.getByText('重试'))
  expect(list.retry).toHaveBeenCalledTimes(1)
})

test('a page that loads for a long time can be requested again', () => {
  jest.useFakeTimers()
  render(draw({ page: 0, isLoading: true }))
  const wait = () => act(() => jest.advanceTimersByTime(10_000))
  wait()
  fireEvent.press(screen.getByText('重试'))
  expect(list.retry).toHaveBeenCalledTimes(1)
  expect(screen.getByText('加载中')).toBeOnTheScreen()
  wait()
  expect(screen.getByText('网络较慢')).toBeOnTheScreen()
  jest.useRealTimers()
})

test('pulling the list down refreshes it, with a spinner until the response arrives', async () => {
  let answer = () => {}
  list.refresh.mockReturnValue(new Promise<void>((resolve) => (answer = resolve)))
  render(draw({ rows }))
  const control = () => screen.UNSAFE_getByType(FlatList).props.refreshControl.props
  act(() => void control().onRefresh())
  expect(control().refreshing).toBe(true)
  expect(list.refresh).toHaveBeenCalledWith(1)
  await act(async () => answer())
  expect(control().refreshing).toBe(false)
})
