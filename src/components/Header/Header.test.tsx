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
  useNavigation: () => mockNavigation,
}))
beforeEach(() => jest.clearAllMocks())

test('goes back, home from the first page, or where the page says', () => {
  const back = () => fireEvent.press(screen.getByLabelText('返回'))
  render(<Header title="课程" />)
  mockNavigation.canGoBack.mockReturnValueOnce(true)
  back()
  expect(mockNavigation.goBack).toHaveBeenCalledTimes(1)
  back()
  expect(mockNavigation.reset).toHaveBeenCalledWith({ index: 0, routes: [{ name: 'Home' }] })

  const leave = jest.fn()
  screen.rerender(<Header title="课程" onLeftClick={leave} />)
  back()
  expect(leave).toHaveBeenCalledTimes(1)
  expect(mockNavigation.canGoBack).toHaveBeenCalledTimes(2)
})

test('the text button stands in where the page draws nothing at the right end', () => {
  const save = jest.fn()
  render(<Header rightRender={() => null} rightText="保存" onRightClick={save} />)
  fireEvent.press(screen.getByText('保存'))
  expect(save).toHaveBeenCalled()
})
