import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { RequestAction } from '@/services/request'
import { AdminQrcode } from './AdminQrcode'

const mockPost = jest.fn()
jest.mock('@/store', () => {
  const dispatch = ({ promise }: RequestAction<unknown>) =>
    promise({ post: mockPost } as never, {} as never)
  const state = { auth: { token: 'token', userInfo: {} } }
  return {
    useDispatch: () => dispatch,
    useSelector: (pick: (all: object) => unknown) => pick(state),
  }
})
const mockDrawn = jest.fn((_code: { text: string }) => null)
jest.mock('@/components/QrCode', () => ({
  QrCode: (code: { text: string }) => mockDrawn(code),
}))

const Tabs = createBottomTabNavigator()
const wait = (seconds: number) => act(async () => jest.advanceTimersByTimeAsync(seconds * 1000))
const shown = () => mockDrawn.mock.lastCall?.[0].text

beforeEach(() => {
  jest.useFakeTimers()
  // A lost response is asked for again after the longest time.
  jest.spyOn(Math, 'random').mockReturnValue(1)
})

function open() {
  render(
    <NavigationContainer>
      <Tabs.Navigator>
        <Tabs.Screen
          name="AdminQrcode"
          component={AdminQrcode as never}
          initialParams={{ id: '7', startType: 'allScan' }}
        />
      </Tabs.Navigator>
    </NavigationContainer>,
  )
}

test('an expired QR code is replaced, and a failed request is repeated', async () => {
  mockPost.mockRejectedValueOnce({ msg: '网络有误' }).mockResolvedValue({ encrypt: 'first' })
  open()
  await wait(1)
  await wait(5)
  expect(shown()).toBe('A,7,first')
  // The examiner opens the page again, and the server still returns the old code.
  await wait(200)
  screen.unmount()
  open()
  await wait(99)
  expect(mockPost).toHaveBeenCalledTimes(3)
  await wait(3)
  expect(mockPost).toHaveBeenCalledTimes(4)
  mockPost.mockResolvedValue({ encrypt: 'next' })
  await wait(5)
  expect(shown()).toBe('A,7,next')

  // The phone is asleep when the code expires.
  mockPost.mockResolvedValue({ encrypt: 'second' })
  jest.setSystemTime(Date.now() + 600_000)
  await wait(2)
  expect(shown()).toBe('A,7,second')
  expect(mockPost).toHaveBeenCalledTimes(6)
})

test('a refusal is shown in place of the QR code, and the user can try again', async () => {
  mockPost.mockReset().mockRejectedValueOnce({ code: 1, msg: '无权限' })
  mockPost.mockResolvedValue({ encrypt: 'first' })
  open()
  await wait(60)
  expect(mockPost).toHaveBeenCalledTimes(1)
  expect(screen.getByText('无权限')).toBeTruthy()
  fireEvent.press(screen.getByText('重试'))
  await wait(1)
  expect(shown()).toBe('A,7,first')
})
