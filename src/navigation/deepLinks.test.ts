/*
 * Runs the hook with a faked clipboard, WeChat and deep links, and checks which navigation actions
 * reach the root. Two delays shape the tests: 100 ms until the clipboard is read, and 1000 ms more
 * until a payload is opened. Fake timers step through both.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, renderHook } from '@testing-library/react-native'
import { getStringAsync, setStringAsync } from 'expo-clipboard'
import { Linking } from 'react-native'
import { onDeepLink } from '@/platform/deepLinks'
import { Storage } from '@/platform/storage'
import { onWeChatLaunch } from '@/platform/weChat'
import { dispatchByRoot } from '@/routes/rootNavigation'
import { useOpenApp } from './deepLinks'

jest.mock('expo-clipboard', () => ({ getStringAsync: jest.fn(), setStringAsync: jest.fn() }))
jest.mock('@/routes/rootNavigation', () => ({ dispatchByRoot: jest.fn() }))

// The listener returns a function because the hook calls it when it unmounts. `clearAllMocks`
// forgets calls but keeps this implementation.
jest.mock('@/platform/weChat', () => ({ onWeChatLaunch: jest.fn(() => () => {}) }))
jest.mock('@/platform/deepLinks', () => ({ onDeepLink: jest.fn(() => () => {}) }))

const course = ['Course', { screen: 'CourseDetail', params: { id: '7' } }]
const payload = (navigate: unknown) => encodeURIComponent(JSON.stringify({ navigate }))
const opened = () =>
  jest.mocked(dispatchByRoot).mock.calls.map(([{ payload }]) => Object.values(payload ?? {}))
/**
 * The async variant also lets promises settle between timers, which the chain from consent to
 * clipboard needs.
 */
const wait = (time: number) => act(async () => jest.advanceTimersByTimeAsync(time))

async function start(clipboard: string) {
  jest.mocked(getStringAsync).mockResolvedValue(clipboard)
  renderHook(useOpenApp)
  // Long enough for the clipboard check, but too short for a payload to be opened.
  await wait(150)
}

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  await AsyncStorage.clear()
  await Storage.save('IS_AGREE', 'yes')
})

test('the app opens what a shared page has put on the clipboard, and only once', async () => {
  let open = () => {}
  jest.spyOn(Linking, 'addEventListener').mockImplementation((_, listener) => {
    open = listener as () => void
    return { remove() {} } as never
  })
  jest.mocked(getStringAsync).mockResolvedValue(payload(course))
  renderHook(useOpenApp)
  // Each event restarts the 100 ms, so the start and two links lead to one check.
  open()
  open()
  await wait(150)
  expect(getStringAsync).toHaveBeenCalledTimes(1)
  expect(setStringAsync).toHaveBeenCalledWith('')
  await wait(1000)
  expect(opened()).toEqual([course])
})

// The lone "%" makes `decodeURIComponent` throw; the record and the list have no `navigate` to
// index. `Exam` parses, but isn't among the routes that may be opened.
test.each([
  ['a text', '涨幅 50%'],
  ['a record', '{"id":7}'],
  ['a list', '["Course"]'],
  ['a payload for another screen', payload(['Exam', {}])],
  ['a payload without a target', payload(undefined)],
])('%s on the clipboard stays there', async (_, text) => {
  await start(text)
  await wait(1000)
  expect(setStringAsync).not.toHaveBeenCalled()
  expect(opened()).toEqual([])
})

test('the clipboard is not read before the user has agreed to the privacy policy', async () => {
  await AsyncStorage.clear()
  await start(payload(course))
  expect(getStringAsync).not.toHaveBeenCalled()
})

// The listeners are looked up by functions, because the mocks have no calls until the hook has
// started.
test.each([
  ['WeChat', () => jest.mocked(onWeChatLaunch).mock.lastCall?.[0]],
  ['a deep link', () => jest.mocked(onDeepLink).mock.lastCall?.[1]],
])('the app opens a payload from %s, and does not change the clipboard', async (_, listener) => {
  await start('护士长的电话')
  listener()?.(payload(course))
  await wait(1000)
  expect(opened()).toEqual([course])
  expect(setStringAsync).not.toHaveBeenCalled()
})
