/*
 * Covers both reasons for ignoring a tap. The first table calls `exceptStrayTap` directly with
 * pairs of taps. The second renders a page whose retry button gives way to another button, and
 * moves a fake clock between the vanishing and the next tap.
 */
import { NavigationContext } from '@react-navigation/native'
import { fireEvent, render, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { Text } from 'react-native'
import { Message } from './Notice'
import { exceptStrayTap } from './strayTap'
import { Touch } from './Touch'

jest.useFakeTimers()

const tap = (currentTarget: unknown, timeStamp: number, pageY = 800) =>
  ({ currentTarget, timeStamp, nativeEvent: { pageX: 195, pageY } }) as never
const mouse = { nativeEvent: { pageX: 195, pageY: 800, pointerType: 'mouse' } } as never

test.each([
  ['ignores the second tap on another button in the same place', tap('next', 1130), false],
  ['accepts each tap on the same button', tap('save', 1130), true],
  ['accepts a tap somewhere else', tap('next', 1130, 400), true],
  ['accepts a later tap', tap('next', 1400), true],
  ['accepts a key press', {} as never, true],
  ['accepts a mouse click', mouse, true],
])('%s', (_, second, isHeard) => {
  const press = jest.fn()
  exceptStrayTap(() => {})(tap('save', 1000))
  exceptStrayTap(press)(second)
  expect(press).toHaveBeenCalledTimes(isHeard ? 1 : 0)
})

type Page = ComponentProps<typeof NavigationContext>['value']
/**
 * While the page has focus, a button that goes away counts as vanished, not as left behind with
 * its page.
 */
const page = { isFocused: () => true } as Page
const approve = jest.fn()
const approval = (
  <Touch onPress={approve}>
    <Text>同意</Text>
  </Touch>
)
const finger = { nativeEvent: { pageX: 195, pageY: 400 } }

/**
 * Outside the provider the context holds no page, so the button there stands for one in a dialog.
 */
const Approval = ({ isLost, isInDialog }: { isLost?: boolean; isInDialog?: boolean }) => (
  <>
    <NavigationContext value={page}>
      {isLost && <Message text="加载失败" button={{ label: '重试', onPress() {} }} />}
      {!isLost && !isInDialog && approval}
    </NavigationContext>
    {isInDialog && approval}
  </>
)

type Case = { pause?: number; pointerType?: string; isInDialog?: boolean; isPressed?: boolean }
test.each<[string, Case, number]>([
  ['by itself, a finger presses nothing in its place', {}, 0],
  ['by itself, a later tap counts', { pause: 500 }, 1],
  ['by itself, a mouse is heard', { pointerType: 'mouse' }, 1],
  ['by itself, a dialog over the page hears every tap', { isInDialog: true }, 1],
  ['because the user has pressed it, her next tap counts', { isPressed: true }, 1],
])(
  'when "重试" has vanished %s',
  (_, { pause = 100, pointerType, isInDialog, isPressed }, times) => {
    approve.mockClear()
    const { rerender } = render(<Approval isLost {...{ isInDialog }} />)
    // Leaves more than `REACTION` since a tap in an earlier case. Otherwise the vanishing would
    // pass for the result of that tap, and nothing would be ignored.
    jest.advanceTimersByTime(1000)
    if (isPressed) fireEvent.press(screen.getByText('重试'), finger)
    rerender(<Approval {...{ isInDialog }} />)
    // With the default of 100 ms the tap falls within the 400 ms of `REACTION`; with 500 ms it
    // comes after them.
    jest.advanceTimersByTime(pause)
    fireEvent.press(screen.getByText('同意'), {
      nativeEvent: { ...finger.nativeEvent, pointerType },
    })
    expect(approve).toHaveBeenCalledTimes(times)
  },
)
