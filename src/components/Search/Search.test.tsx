/*
 * Tests how a keyword is marked in a text, what the two search bars send, and whether a search
 * survives an interrupted closing. The last test moves a fake clock by hand, because its result
 * depends on when the animation is stopped.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { highlightKeyword } from './highlightKeyword'
import { MeetingSearchInput } from './MeetingSearchInput'
import { SearchHeader } from './SearchHeader'
import { WhiteSearchBar } from './WhiteSearchBar'

// Matches are taken from the left and don't overlap, so "aa" in "aaa" leaves one "a". Case counts,
// and an empty keyword marks nothing.
test.each([
  ['ab', 'xabyab', ['x', '[ab]', 'y', '[ab]']],
  ['aa', 'aaa', ['[aa]', 'a']],
  ['AB', 'xaby', ['xaby']],
  ['', 'xaby', ['xaby']],
  ['ab', undefined, []],
])('with the keyword "%s", the text "%s" is shown as %j', (keyword, text, pieces) => {
  render(<Text testID="title">{highlightKeyword(keyword, text)}</Text>)
  const drawn = screen.getByTestId('title').children
  const read = drawn.map((piece) =>
    typeof piece === 'string' ? piece : `[${piece.props.children}]`,
  )
  expect(read.filter((piece) => piece)).toEqual(pieces)
})

test.each([SearchHeader, WhiteSearchBar])(
  '%p starts a search from the keyboard and from the button',
  (Bar) => {
    const onSubmit = jest.fn()
    render(<Bar onSubmitEditing={onSubmit} onCancel={() => {}} />)
    fireEvent.press(screen.getByText('搜索'))
    fireEvent.changeText(screen.getByLabelText('搜索'), ' 急诊 ')
    fireEvent.press(screen.getByText('搜索'))
    fireEvent(screen.getByLabelText('搜索'), 'submitEditing', { nativeEvent: { text: '急诊 ' } })
    // The first press comes before any typing, so its text is undefined. The button then sends the
    // typed text and the keyboard the text of its event, both trimmed.
    expect(onSubmit.mock.calls.map(([event]) => event.nativeEvent.text)).toEqual([
      undefined,
      '急诊',
      '急诊',
    ])
  },
)

test('a search that is opened again while it closes stays, and disappears once it is closed', () => {
  jest.useFakeTimers()
  const search = (active: boolean) => (
    <MeetingSearchInput active={active} onSubmitEditing={() => {}} onCancelPress={() => {}} />
  )
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time))
  render(search(true))
  wait(100)
  screen.rerender(search(false))
  wait(100)
  expect(screen.queryByText('取消')).toBeTruthy()
  // Closing takes 500 ms, of which 100 have passed, so this interrupts it.
  screen.rerender(search(true))
  wait(1000)
  expect(screen.queryByText('取消')).toBeTruthy()
  screen.rerender(search(false))
  wait(1000)
  expect(screen.queryByText('取消')).toBeNull()
})
