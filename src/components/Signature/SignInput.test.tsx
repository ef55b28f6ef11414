/*
 * Tests the whole way from pressing the field to storing a signature, with the screen rotation and
 * the drawing replaced by mocks. `open` and `write` act as the user.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { lockLandscape, lockPortrait } from '@/platform/orientation'
import { SignInput } from './SignInput'

jest.mock('@/platform/orientation', () => ({ lockLandscape: jest.fn(), lockPortrait: jest.fn() }))
jest.mock('../Header/statusBar', () => ({ useDarkStatusBar: () => {} }))
jest.mock('./Ink', () => {
  const { useImperativeHandle } = jest.requireActual('react')
  return {
    Ink({ path, ref }: { path: string; ref: object }) {
      // The fake picture contains the path itself, so the test can compare exactly what was drawn.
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
  // `SignModal` renders nothing for the first 300 ms, while the screen rotates.
  act(() => jest.advanceTimersByTime(300))
}
/** On Android, `locationX` and `locationY` refer to the hint in the middle, not to the signing area. */
function write(...points: [number, number][]) {
  // The first point puts the pen down, the others move it.
  for (const [index, [pageX, pageY]] of points.entries()) {
    // The two kinds of coordinates differ on purpose: for the point 60, 90 the location is 10, 10,
    // so reading the wrong pair would change the path.
    const nativeEvent = { pageX, pageY, locationX: pageX % 50, locationY: pageY % 20 }
    const event = index ? 'responderMove' : 'responderGrant'
    fireEvent(screen.getByLabelText('签名区域'), event, { nativeEvent })
  }
}

test('saving stores the signature, cancelling stores nothing, and both rotate the screen back', async () => {
  render(<SignInput label="签名" input={input} meta={{}} />)
  open()
  expect(lockLandscape).toHaveBeenCalledTimes(1)
  write([1, 2], [60, 90])
  fireEvent.press(screen.getByText('取消'))
  expect(lockPortrait).toHaveBeenCalledTimes(1)

  open()
  const save = () => act(async () => void fireEvent.press(screen.getByText('保存')))
  // A tap isn't a signature.
  write([5, 5], [6, 5])
  // The line from 5, 5 to 6, 5 has a length of 1, below the minimum of 40, so the button is
  // disabled and the press does nothing.
  await save()
  expect(onChange).not.toHaveBeenCalled()
  write([1, 2], [60, 90])
  await save()
  // The short line is still part of the path, and its length counts too: about 1 + 106 is enough
  // to save.
  expect(onChange.mock.calls).toEqual([['data:M5.0 5.0L6.0 5.0M1.0 2.0L60.0 90.0']])
  expect(screen.queryByText('保存')).toBeNull()
  expect(lockPortrait).toHaveBeenCalledTimes(2)
})
