/*
 * Checks what the header's buttons do, with a navigation object whose answers the tests control.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Header } from '.'

const mockNavigation = {
  isFocused: () => true,
  canGoBack: jest.fn(),
  goBack: jest.fn(),
  reset: jest.fn(),
  getParent() {},
}
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // The object is read when the hook is called, not when the mock is set up, so it already exists
  // although Jest moves this call to the top.
  useNavigation: () => mockNavigation,
}))
beforeEach(() => jest.clearAllMocks())

test('the left button goes back, opens Home if there is no page below, or calls `onLeftClick`', () => {
  mockNavigation.canGoBack.mockReturnValue(true)
  render(<Header title="课程" />)
  fireEvent.press(screen.getByLabelText('返回'))
  expect(mockNavigation.goBack).toHaveBeenCalledTimes(1)

  mockNavigation.canGoBack.mockReturnValue(false)
  screen.rerender(<Header title="直播" />)
  fireEvent.press(screen.getByLabelText('首页'))
  expect(mockNavigation.reset).toHaveBeenCalledWith({ index: 0, routes: [{ name: 'Home' }] })

  // There is still no page below, so the label stays the same, but the callback now replaces the
  // reset, whose count remains 1.
  const leave = jest.fn()
  screen.rerender(<Header title="课程" onLeftClick={leave} />)
  fireEvent.press(screen.getByLabelText('首页'))
  expect(leave).toHaveBeenCalledTimes(1)
  expect(mockNavigation.reset).toHaveBeenCalledTimes(1)
})

// What counts is the result of `rightRender`, not whether it was passed.
test('shows the text button if `rightRender` renders nothing', () => {
  const save = jest.fn()
  render(<Header rightRender={() => null} rightText="保存" onRightClick={save} />)
  fireEvent.press(screen.getByText('保存'))
  expect(save).toHaveBeenCalled()
})
