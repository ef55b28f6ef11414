/*
 * Tests that the page submits all records, including those on a page that was never scrolled to,
 * with the right tick on each. It runs against the app's store and a fake `fetch` that searches
 * and pages twelve members. The test unticks one row, ticks another one found by a search and
 * confirms.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useEffect as mockEffect } from 'react'
import { Provider } from 'react-redux'
import type { RootScreens, ScreenProps } from '@/routes/routes'
import { store } from '@/store'
import MultipleSearchPage from '.'

const mockNavigation = {
  isFocused: () => true,
  canGoBack: () => true,
  goBack: jest.fn(),
  setOptions: jest.fn(),
}
// Jest moves this call above the imports and lets its factory use only outer variables whose names
// start with `mock`, hence `mockEffect` and `mockNavigation`.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // There is no navigator in the test, so a focus effect runs as a plain effect, again whenever
  // its callback changes.
  useFocusEffect: (effect: () => void) => mockEffect(effect, [effect]),
  useNavigation: () => mockNavigation,
}))

const names = '甲乙丙丁戊己庚辛壬癸子丑'
const members = [...names].map((userName, index) => ({ userId: String(index + 1), userName }))

/** Responds like the address book, with pages and a search by name. */
const asked: object[] = []
jest.spyOn(globalThis, 'fetch').mockImplementation(async (_, init) => {
  const query = JSON.parse(String(init?.body))
  asked.push(query)
  const found = members.filter(({ userName }) => userName.includes(query.param))
  // Pages count from 1: page 2 with a size of 10 starts at index 10 and holds the last two
  // members.
  const start = (query.pageIndex - 1) * query.pageSize
  const list = found.slice(start, start + query.pageSize)
  return new Response(JSON.stringify({ code: 0, data: { list, count: found.length } }))
})

const press = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)))

test('returns all rows, with the ticks on rows in view, out of view and in a search', async () => {
  const onSubmit = jest.fn()
  const fieldNames = { id: 'userId', label: 'userName', _search: { branch: '7' } }
  const params = { api: '/members', fieldNames, selectedList: ['2', '12'], onSubmit }
  const props = { route: { params } } as unknown as ScreenProps<RootScreens, 'MultipleSearch'>
  render(
    <Provider store={store}>
      <MultipleSearchPage {...props} />
    </Provider>,
  )
  // Lets the first request and the updates that follow it settle.
  await act(async () => {})
  expect(asked).toEqual([{ branch: '7', param: '', pageIndex: 1, pageSize: 10 }])
  await press('乙')
  fireEvent.changeText(screen.getByLabelText('搜索'), '丙')
  await press('搜索')
  await press('丙')
  await press('确定')

  const rows: { label: string; checked: boolean }[] = onSubmit.mock.calls[0][0]
  expect(rows).toHaveLength(12)
  // Member 2 (乙) started with a tick and lost it by the press, 丙 got one in the search, and member
  // 12 (丑) keeps its tick from `selectedList` although it is on the second page.
  expect(rows.filter(({ checked }) => checked).map(({ label }) => label)).toEqual(['丙', '丑'])
  expect(mockNavigation.goBack).toHaveBeenCalled()
})
