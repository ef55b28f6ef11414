import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer } from '@react-navigation/native'
import { act, render } from '@testing-library/react-native'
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

test('a code is on view until the next one is there, and a failure soon tries again', async () => {
  jest.useFakeTimers()
  mockPost.mockRejectedValueOnce({ msg: '网络有误' }).mockResolvedValue({ encrypt: 'first' })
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
  await wait(1)
  await wait(5)
  expect(shown()).toBe('A,7,first')

  // The phone sleeps over the end of the code.
  mockPost.mockResolvedValue({ encrypt: 'second' })
  jest.setSystemTime(Date.now() + 600_000)
  await wait(2)
  expect(shown()).toBe('A,7,second')
  expect(mockPost).toHaveBeenCalledTimes(3)
})
