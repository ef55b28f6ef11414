/*
 * Sends two taps through separately wrapped handlers, which share the module's record of the last
 * tap, and checks whether the second handler runs.
 */
import { exceptSecondTap } from './secondTap'

const tap = (currentTarget: unknown, timeStamp: number, pageY = 800) =>
  ({ currentTarget, timeStamp, nativeEvent: { pageX: 195, pageY } }) as never
const mouse = { nativeEvent: { pageX: 195, pageY: 800, pointerType: 'mouse' } } as never

// The first tap is at 1000: 1130 is 130 ms later, within `DOUBLE_TAP`, while 1400 is 400 ms later.
test.each([
  ['ignores the second tap on another button in the same place', tap('next', 1130), false],
  ['accepts each tap on the same button', tap('save', 1130), true],
  ['accepts a tap somewhere else', tap('next', 1130, 400), true],
  ['accepts a later tap', tap('next', 1400), true],
  ['accepts a key press', {} as never, true],
  ['accepts a mouse click', mouse, true],
])('%s', (_, second, isHeard) => {
  const press = jest.fn()
  exceptSecondTap(() => {})(tap('save', 1000))
  exceptSecondTap(press)(second)
  expect(press).toHaveBeenCalledTimes(isHeard ? 1 : 0)
})
