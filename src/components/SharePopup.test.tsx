/*
 * Tests the share sheet through its hosts, with a fake `share` in place of WeChat. The tests
 * decide when sharing succeeds or fails, and the clock is fake, so timers run only during `wait`.
 * Each test ends with the sheet closed.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { PanelHost } from './Modal/PanelHost'
import { showSharePopup } from './SharePopup'
import { ToastHost } from './Toast/ToastHost'

/**
 * The async version also lets promises settle, which the tests need after `finish` and `fail`.
 */
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time))
const press = async (label: string) => {
  fireEvent.press(screen.getByText(label))
  await wait(300)
}

const page = { title: '护理大会', description: '今晚八点', link: 'http://site/video/detail/7' }
const open = (share = async () => {}) => act(() => showSharePopup(() => page, { share }))

beforeEach(() => {
  jest.useFakeTimers()
})

test.each([
  ['微信好友', 0],
  ['朋友圈', 1],
])('%s is scene %i, and the sheet stays open until WeChat has the page', async (label, scene) => {
  render(<PanelHost />)
  // Becomes the promise's `resolve` once `share` is called, so the test can keep the sharing
  // unfinished.
  let finish = () => {}
  const share = jest.fn(() => new Promise<void>((resolve) => (finish = resolve)))
  open(share)
  await press(label)
  expect(share.mock.calls).toEqual([[page, scene]])
  expect(screen.getByText('分享')).toBeTruthy()
  finish()
  await wait(300)
  expect(screen.queryByText('分享')).toBeNull()
})

test('a failure is shown, and closes no sheet that was opened meanwhile', async () => {
  render(
    <>
      <PanelHost />
      <ToastHost />
    </>,
  )
  let fail = (_reason: unknown) => {}
  open(() => new Promise((_, reject) => (fail = reject)))
  await press('微信好友')
  await press('取消')
  // The first share is still pending here, so its failure arrives while the second sheet is open.
  open()
  fail({ msg: '您的设备上未检测到微信客户端' })
  await wait(300)
  expect(screen.getByText('您的设备上未检测到微信客户端')).toBeTruthy()
  // This throws if the button is gone, so it also proves that the second sheet stayed open.
  await press('取消')
  expect(screen.queryByText('分享')).toBeNull()
})

// The space is the larger of 28 and the safe area, not their sum: 34 stays 34.
test.each([
  [0, 28],
  [34, 34],
])(
  'with a safe area of %i points at the bottom, %i points stay free below the last button',
  async (bottom, space) => {
    render(
      <SafeAreaInsetsContext value={{ top: 0, left: 0, right: 0, bottom }}>
        <PanelHost />
      </SafeAreaInsetsContext>,
    )
    open()
    const { style } = screen.getByRole('button', { name: '取消' }).props
    expect(StyleSheet.flatten(style).marginBottom).toBe(space)
    await press('取消')
  },
)
