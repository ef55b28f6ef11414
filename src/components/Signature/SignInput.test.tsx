import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { lockLandscape, lockPortrait } from '@/platform/orientation'
import { SignInput } from './SignInput'

jest.mock('@/platform/orientation', () => ({ lockLandscape: jest.fn(), lockPortrait: jest.fn() }))
jest.mock('../Header/statusBar', () => ({ useDarkStatusBar: () => {} }))
jest.mock('./Ink', () => {
  const { useImperativeHandle } = jest.requireActual('react')
  return {
    Ink({ path, ref }: { path: string; ref: object }) {
      useImperativeHandle(ref, () => ({ toPicture: async () => `data:${path}` }))
      return null
    },
  }
})
jest.useFakeTimers()

const onChange = jest.fn()
const input = { name: 'sign', value: '', onChange, onBlur() {}, onFocus() {} }

function open() {
  fireEvent.press(screen.getByLabelText(/点击签名/))
  act(() => jest.advanceTimersByTime(300))
}
function write() {
  const at = (x: number, y: number) => ({ nativeEvent: { locationX: x, locationY: y } })
  fireEvent(screen.getByLabelText('签名区域'), 'responderGrant', at(1, 2))
  fireEvent(screen.getByLabelText('签名区域'), 'responderMove', at(3, 4))
}

test('stores what was written, and turns the screen back; cancelling stores nothing', async () => {
  render(<SignInput label="签名" input={input} meta={{}} />)
  open()
  expect(lockLandscape).toHaveBeenCalledTimes(1)
  fireEvent.press(screen.getByText('保存'))
  write()
  fireEvent.press(screen.getByText('取消'))
  expect(lockPortrait).toHaveBeenCalledTimes(1)

  open()
  write()
  await act(async () => void fireEvent.press(screen.getByText('保存')))
  expect(onChange.mock.calls).toEqual([['data:M1.0 2.0L3.0 4.0']])
  expect(screen.queryByText('保存')).toBeNull()
  expect(lockPortrait).toHaveBeenCalledTimes(2)
})
