/*
 * Launches the whole app and checks which stage is on screen: consent, welcome, or the main page,
 * which a mock reduces to one text. Unmounting and launching again plays a restart: component
 * state is lost, while storage and the module-level Redux store live on. `beforeEach` empties the
 * storage, so a test that needs earlier data saves it before `launch`.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Storage } from '@/platform/storage'
import { store } from '@/store'
import { App } from './App'

jest.mock('expo-screen-orientation', () => ({ lockAsync: async () => {}, OrientationLock: {} }))
jest.mock('@/navigation/RootNavigator', () => {
  const { Text } = jest.requireActual('react-native')
  return { __esModule: true, default: () => <Text>首页</Text> }
})
jest.mock('@/pages/Plus/Recording', () => ({ VisitRecording: () => null }))
// The welcome loads this page in advance, which takes longer than a test may.
jest.mock('@/pages/Home', () => ({}))

const areShown = (...texts: string[]) => texts.map((text) => screen.queryByText(text) !== null)
const CONSENT = '服务协议和隐私政策'
const ENTER = '立即体验'

async function launch() {
  render(<App />)
  // `App` renders nothing until its asynchronous start has ended, so the fake clock has to move,
  // and `act` applies the state changes that follow.
  await act(async () => jest.advanceTimersByTimeAsync(500))
}
const press = (text: string) =>
  act(async () => {
    fireEvent.press(screen.getByText(text))
    await jest.advanceTimersByTimeAsync(500)
  })

beforeEach(async () => {
  jest.useFakeTimers()
  await AsyncStorage.clear()
})

test('a new user agrees once, and does not see the welcome again, even if she left it early', async () => {
  await launch()
  expect(areShown(CONSENT, '首页')).toEqual([true, false])
  await press('同意并接受')
  expect(areShown(CONSENT, ENTER, '首页')).toEqual([false, true, false])
  // The user leaves here without pressing `ENTER`, yet the next launch goes straight to the main
  // page.
  screen.unmount()
  await launch()
  expect(areShown(CONSENT, ENTER, '首页')).toEqual([false, false, true])
})

test('after an update, the user is still signed in and sees the welcome once', async () => {
  await Storage.save('IS_AGREE', 'yes')
  await Storage.save('userId', '7', { crypt: true })
  await Storage.save('token', 'kept', { crypt: true })
  await launch()
  expect(store.getState().auth.token).toBe('kept')
  expect(areShown(CONSENT, ENTER)).toEqual([false, true])
  await press(ENTER)
  expect(areShown(ENTER, '首页')).toEqual([false, true])
  screen.unmount()
  await launch()
  expect(areShown(ENTER, '首页')).toEqual([false, true])
})
