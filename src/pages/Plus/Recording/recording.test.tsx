import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { AppState, Platform } from 'react-native'
import { Provider } from 'react-redux'
import { ownStorage } from '@/api/ownStorage'
import { storeToken } from '@/api/session'
import { Storage } from '@/platform/storage'
import { navigateToPlusOrderDetail } from '@/routes/rootNavigation'
import { logout, updateToken } from '@/services/auth'
import { store } from '@/store'
import { startRealtimeAudio, stopRealtimeAudio, VisitRecording } from '.'
import { formatElapsed } from './RealtimeAudioFloat'
import { closeRealtimeAudioRuntime } from './realtimeAudio'
import { getRealtimeAudioRuntime } from './runtime'

jest.mock('@/routes/rootNavigation', () => ({ navigateToPlusOrderDetail: jest.fn() }))
jest.mock('@/platform/network', () => ({ useIsOffline: () => false }))

/** The native half of the audio rooms. The tests raise its events. */
jest.mock('expo', () => {
  const connect = (names: string) => {
    const calls = names.split(' ').map((name) => [name, jest.fn(async () => {})])
    return Object.assign(new globalThis.expo.EventEmitter(), Object.fromEntries(calls))
  }
  const modules: Record<string, unknown> = {
    TRTCCloud: connect(
      'setAudioRoute enterRoom startLocalAudio muteAllRemoteAudio stopLocalAudio exitRoom destroySharedInstance',
    ),
    BackgroundAudioModule: connect('start stop'),
  }
  return {
    ...jest.requireActual('expo'),
    requireOptionalNativeModule: (name: string) => modules[name] ?? null,
  }
})
const connected = (name: string) => jest.requireMock('expo').requireOptionalNativeModule(name)
const room = connected('TRTCCloud')
const background = connected('BackgroundAudioModule')
const isAndroid = Platform.OS === 'android'

const mockPermission = { granted: true, canAskAgain: true }
jest.mock('expo-audio', () => ({
  getRecordingPermissionsAsync: async () => mockPermission,
  requestRecordingPermissionsAsync: jest.fn(async () => mockPermission),
}))
const { requestRecordingPermissionsAsync: askForMicrophone } = jest.requireMock('expo-audio')

/** What the server says of each order, and of the way into its room. */
const orders: Record<string, string> = {}
let access: Promise<object>
jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
  const [, id = ''] = /getOrderDetail\/(.*)/.exec(String(address)) ?? []
  const data = id ? { id, serviceStatus: orders[id] } : await access
  return new Response(JSON.stringify({ code: 0, data }))
})

const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time))
const raise = (event: string, content = {}) => act(async () => room.emit(event, content))
const entered = () =>
  room.enterRoom.mock.calls.map(([entry]: [{ strRoomId: string }]) => entry.strRoomId)
const recorded = () => {
  const { isJoined, session } = getRealtimeAudioRuntime()
  return isJoined ? session?.orderId : undefined
}

/** Starts, and lets the room hear her. */
async function join(orderId: string, takesOver = false) {
  const start = startRealtimeAudio({ orderId, takesOver })
  await wait(1000)
  await raise('onEnterRoom', { result: 12 })
  return start
}

beforeEach(async () => {
  jest.useFakeTimers({ now: Date.now() + 3_600_000 })
  jest.clearAllMocks()
  mockPermission.granted = true
  Object.assign(orders, { A: 'ARRIVE', B: 'ARRIVE' })
  access = Promise.resolve({ sdkAppId: '14', userId: 'u', userSig: 's' })
  AppState.currentState = 'active'
  await storeToken('token')
  await Storage.save('IS_AGREE', 'yes')
  store.dispatch(updateToken('token'))
})
afterEach(async () => {
  const closed = closeRealtimeAudioRuntime()
  await wait(1000)
  await closed
})

const open = () =>
  render(
    <Provider store={store}>
      <VisitRecording />
    </Provider>,
  )

test('a visit is recorded as soon as the room says so, and shown on every page', async () => {
  open()
  const start = startRealtimeAudio({ orderId: 'A' })
  const again = startRealtimeAudio({ orderId: 'A' })
  await wait(1000)
  expect(entered()).toEqual(['nursing_order_A'])
  expect(screen.queryByText('录音中')).toBeNull()
  await raise('onWarning', { warningMsg: '网络不稳定' })
  await raise('onEnterRoom', { result: 12 })
  expect(await Promise.all([start, again])).toEqual([{}, {}])
  fireEvent.press(screen.getByText('录音中'))
  expect(navigateToPlusOrderDetail).toHaveBeenCalledWith('A')
  expect(background.start).toHaveBeenCalledTimes(isAndroid ? 1 : 0)
})

test('a refused one is tried again, and keeps the service that lets it hear', async () => {
  const start = startRealtimeAudio({ orderId: 'A' })
  await wait(1000)
  await raise('onEnterRoom', { result: -3301 })
  await wait(1000)
  expect(await start).toEqual({ error: { msg: 'TRTC 入房失败(-3301)' } })
  expect(room.exitRoom).toHaveBeenCalled()

  open()
  await wait(2000)
  await raise('onEnterRoom')
  expect(recorded()).toBe('A')

  background.stop.mockClear()
  await raise('onError', { errMsg: '断开' })
  AppState.currentState = 'background'
  await wait(15_000)
  await raise('onEnterRoom')
  expect(recorded()).toBe('A')
  expect(entered()).toHaveLength(3)
  expect(background.stop).not.toHaveBeenCalled()
})

test.each([
  ['lasts', 'ARRIVE', true, ['nursing_order_A']],
  ['lasts, without asking for the microphone', 'ARRIVE', false, []],
  ['is over', 'CANCEL', true, []],
])('after a restart a visit that %s', async (_, status, granted, rooms) => {
  orders.A = status
  mockPermission.granted = granted
  await ownStorage().save('realtime-audio-session', { orderId: 'A' })
  open()
  await wait(3000)
  expect(entered()).toEqual(rooms)
  expect(askForMicrophone).not.toHaveBeenCalled()
  const kept = await ownStorage().get('realtime-audio-session')
  expect(kept).toEqual(status === 'ARRIVE' ? { orderId: 'A' } : undefined)
})

test('a stop ends a slow start before the room hears anything', async () => {
  let answer = (_: object) => {}
  access = new Promise((resolve) => {
    answer = resolve
  })
  const start = startRealtimeAudio({ orderId: 'A' })
  await wait(1000)
  const stop = stopRealtimeAudio({ orderId: 'A' })
  await wait(1000)
  expect(await Promise.all([start, stop])).toEqual([{}, {}])
  answer({ sdkAppId: 14, userId: 'u', userSig: 's' })
  await wait(10_000)
  expect(entered()).toEqual([])
})

test('a stop in the middle of the entry leaves no microphone on', async () => {
  room.setAudioRoute.mockReturnValueOnce(new Promise((resolve) => setTimeout(resolve, 3000)))
  startRealtimeAudio({ orderId: 'A' })
  await wait(1000)
  stopRealtimeAudio({ orderId: 'A' })
  await wait(10_000)
  expect(room.setAudioRoute).toHaveBeenCalled()
  expect(room.startLocalAudio).not.toHaveBeenCalled()
})

test('another order leaves the recording alone until its nurse arrives there', async () => {
  await join('A')
  const look = startRealtimeAudio({ orderId: 'B' })
  const stop = stopRealtimeAudio({ orderId: 'B' })
  await wait(1000)
  await Promise.all([look, stop])
  expect(recorded()).toBe('A')
  await join('B', true)
  expect(recorded()).toBe('B')
  expect(room.exitRoom).toHaveBeenCalledTimes(1)
})

test('the microphone is off soon after the customer has called the visit off, also in a pocket', async () => {
  open()
  await join('A')
  AppState.currentState = 'background'
  orders.A = 'CANCEL'
  await wait(80_000)
  expect(recorded()).toBeUndefined()
  expect(room.stopLocalAudio).toHaveBeenCalled()
  expect(await ownStorage().get('realtime-audio-session')).toBeUndefined()
})

test('a microphone that did not go off is turned off again', async () => {
  await join('A')
  orders.A = 'COMPLETE'
  room.destroySharedInstance.mockRejectedValueOnce(new Error())
  const stop = stopRealtimeAudio({ orderId: 'A' })
  await wait(1000)
  expect(await stop).toHaveProperty('error')
  open()
  await wait(3000)
  expect(room.destroySharedInstance).toHaveBeenCalledTimes(2)
  expect(await ownStorage().get('realtime-audio-session')).toBeUndefined()
})

test('signing out turns it off', async () => {
  open()
  await join('A')
  const out = store.dispatch(logout())
  await wait(1000)
  await out
  expect(recorded()).toBeUndefined()
  expect(room.stopLocalAudio).toHaveBeenCalled()
})

test.each([
  [125_000, '00:02:05'],
  [360_000_000, '100:00:00'],
  [-1, '00:00:00'],
])('%d milliseconds are shown as %s', (elapsed, text) => {
  expect(formatElapsed(elapsed)).toBe(text)
})
