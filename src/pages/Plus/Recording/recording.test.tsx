/*
 * Runs the real recording code and store against simulated native audio modules, a simulated
 * server and a clock that the tests move. A typical test starts a recording, advances the clock
 * until the room is entered, and emits the room's answer as an event. The recording state lives in
 * modules and in storage, so it outlasts a test unless it is closed.
 */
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
// `RealtimeAudioKeeper` skips its first check while the device is offline.
jest.mock('@/platform/network', () => ({ useIsOffline: () => false }))

/** Replaces the native modules of the audio rooms. The tests emit their events. */
jest.mock('expo', () => {
  // Each module is a real event emitter whose methods are mocks, so the code can listen while the
  // tests emit.
  const mockNativeModule = (names: string) => {
    const calls = names.split(' ').map((name) => [name, jest.fn(async () => {})])
    return Object.assign(new globalThis.expo.EventEmitter(), Object.fromEntries(calls))
  }
  // Created once, so that the tests emit on the same object that the app listens to.
  const modules: Record<string, unknown> = {
    TRTCCloud: mockNativeModule(
      'setAudioRoute enterRoom startLocalAudio muteAllRemoteAudio stopLocalAudio exitRoom destroySharedInstance',
    ),
    BackgroundAudioModule: mockNativeModule('start stop'),
  }
  return {
    ...jest.requireActual('expo'),
    requireOptionalNativeModule: (name: string) => modules[name] ?? null,
  }
})
const nativeModule = (name: string) => jest.requireMock('expo').requireOptionalNativeModule(name)
const room = nativeModule('TRTCCloud')
const background = nativeModule('BackgroundAudioModule')
const isAndroid = Platform.OS === 'android'

/**
 * Jest lets a mock factory use an outer variable only if its name begins with `mock`. Tests change
 * `granted` in place, and the next call reports it.
 */
const mockPermission = { granted: true, canAskAgain: true }
jest.mock('expo-audio', () => ({
  getRecordingPermissionsAsync: async () => mockPermission,
  requestRecordingPermissionsAsync: jest.fn(async () => mockPermission),
}))
const { requestRecordingPermissionsAsync: askForMicrophone } = jest.requireMock('expo-audio')

/** What the server returns: the status of each order, and the credentials for its room. */
const orders: Record<string, string> = {}
/**
 * A promise, so that a test can hold the server's answer back.
 */
let access: Promise<object>
jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
  // An address that ends in "getOrderDetail/A" gives the ID "A". Other requests get the room
  // credentials.
  const [, id = ''] = /getOrderDetail\/(.*)/.exec(String(address)) ?? []
  const data = id ? { id, serviceStatus: orders[id] } : await access
  return new Response(JSON.stringify({ code: 0, data }))
})

const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time))
const raise = (event: string, content = {}) => act(async () => room.emit(event, content))
/**
 * The rooms that were entered, in order, including those that refused.
 */
const entered = () =>
  room.enterRoom.mock.calls.map(([entry]: [{ strRoomId: string }]) => entry.strRoomId)
/**
 * Undefined while a recording is interrupted, although its session is kept.
 */
const recorded = () => {
  const { isJoined, session } = getRealtimeAudioRuntime()
  return isJoined ? session?.orderId : undefined
}

/** Starts a recording and confirms that the device has joined the room. */
async function join(orderId: string, takesOver = false) {
  // Not awaited yet, because it resolves only after the event below. The second in between lets
  // the code reach the room, and is well within the join timeout of 8 seconds.
  const start = startRealtimeAudio({ orderId, takesOver })
  await wait(1000)
  await raise('onEnterRoom', { result: 12 })
  return start
}

beforeEach(async () => {
  // `lastCheck` in `RealtimeAudioKeeper` outlasts a test. An hour's jump keeps the next test's
  // first check from being skipped as too early.
  jest.useFakeTimers({ now: Date.now() + 3_600_000 })
  // Forgets the calls but keeps the implementations, so `fetch` still answers.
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
  // Removes the session and the remembered order before the next test. It is awaited only after
  // the clock has moved, because a step that waits for a timer couldn't end otherwise.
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

test('every page shows that a visit is recorded, once the room has confirmed it', async () => {
  open()
  const start = startRealtimeAudio({ orderId: 'A' })
  // The first start is still pending, so this one gets the same promise and enters no second room.
  const again = startRealtimeAudio({ orderId: 'A' })
  await wait(1000)
  expect(entered()).toEqual(['nursing_order_A'])
  expect(screen.queryByText('录音中')).toBeNull()
  // A warning neither confirms the connection nor ends the attempt.
  await raise('onWarning', { warningMsg: '网络不稳定' })
  await raise('onEnterRoom', { result: 12 })
  expect(await Promise.all([start, again])).toEqual([{}, {}])
  fireEvent.press(screen.getByText('录音中'))
  expect(navigateToPlusOrderDetail).toHaveBeenCalledWith('A')
  expect(background.start).toHaveBeenCalledTimes(isAndroid ? 1 : 0)
})

test('a refused recording is tried again, and an interrupted one resumes in the background', async () => {
  const start = startRealtimeAudio({ orderId: 'A' })
  await wait(1000)
  await raise('onEnterRoom', { result: -3301 })
  await wait(1000)
  expect(await start).toEqual({ error: { msg: 'TRTC 入房失败(-3301)' } })
  expect(room.exitRoom).toHaveBeenCalled()

  // The refused start left the order remembered, so the first check, 1.2 seconds after this, finds
  // it and starts again.
  open()
  await wait(2000)
  await raise('onEnterRoom')
  expect(recorded()).toBe('A')

  // Drops earlier calls, so that the last expectation covers only the interruption.
  background.stop.mockClear()
  await raise('onError', { errMsg: '断开' })
  AppState.currentState = 'background'
  // Reaches the next heartbeat. The check runs in the background because the session still exists.
  await wait(15_000)
  await raise('onEnterRoom')
  expect(recorded()).toBe('A')
  // The refused entry, the second attempt and the resumed one.
  expect(entered()).toHaveLength(3)
  // The microphone is kept during the interruption, because Android wouldn't let the app turn it
  // on again from the background.
  expect(background.stop).not.toHaveBeenCalled()
})

test.each([
  ['resumes the recording of a visit that still lasts', 'ARRIVE', true, ['nursing_order_A']],
  ['does not ask for permission to use the microphone', 'ARRIVE', false, []],
  ['does not record a visit that is over', 'CANCEL', true, []],
])('after a restart the app %s', async (_, status, granted, rooms) => {
  orders.A = status
  mockPermission.granted = granted
  // Only the storage knows the order, as after a restart: there is no session in memory.
  await ownStorage().save('realtime-audio-session', { orderId: 'A' })
  open()
  await wait(3000)
  expect(entered()).toEqual(rooms)
  expect(askForMicrophone).not.toHaveBeenCalled()
  const stored = await ownStorage().get('realtime-audio-session')
  // Without permission the order stays remembered, so a later check can try again. A visit that is
  // over is forgotten.
  expect(stored).toEqual(status === 'ARRIVE' ? { orderId: 'A' } : undefined)
})

test('a recording that is stopped while it waits for the server never joins its room', async () => {
  let answer = (_: object) => {}
  access = new Promise((resolve) => {
    answer = resolve
  })
  const start = startRealtimeAudio({ orderId: 'A' })
  await wait(1000)
  const stop = stopRealtimeAudio({ orderId: 'A' })
  await wait(1000)
  // Being stopped is no failure, so the start resolves without an `error`.
  expect(await Promise.all([start, stop])).toEqual([{}, {}])
  // The credentials arrive after the race in `record` was decided, so they are ignored.
  answer({ sdkAppId: 14, userId: 'u', userSig: 's' })
  await wait(10_000)
  expect(entered()).toEqual([])
})

test('a recording that is stopped while it joins its room leaves the microphone off', async () => {
  // Entering the room now takes 3 seconds, so the stop after 1 second falls in the middle of it.
  room.setAudioRoute.mockReturnValueOnce(new Promise((resolve) => setTimeout(resolve, 3000)))
  startRealtimeAudio({ orderId: 'A' })
  await wait(1000)
  stopRealtimeAudio({ orderId: 'A' })
  // Goes past the 3 seconds, to show that the abandoned entry doesn't turn the microphone on
  // afterwards.
  await wait(10_000)
  expect(room.setAudioRoute).toHaveBeenCalled()
  expect(room.startLocalAudio).not.toHaveBeenCalled()
})

test('the recording ends when the nurse arrives at another patient, not when she opens that order', async () => {
  await join('A')
  // Without `takesOver`, the start does nothing while another order is recorded. The stop does
  // nothing either, since the recorded order is A.
  const start = startRealtimeAudio({ orderId: 'B' })
  const stop = stopRealtimeAudio({ orderId: 'B' })
  await wait(1000)
  await Promise.all([start, stop])
  expect(recorded()).toBe('A')
  await join('B', true)
  expect(recorded()).toBe('B')
  // The one exit is the change from A to B.
  expect(room.exitRoom).toHaveBeenCalledTimes(1)
})

test('the recording ends soon after the customer has cancelled the visit, also in the background', async () => {
  open()
  await join('A')
  AppState.currentState = 'background'
  orders.A = 'CANCEL'
  // Checks are at least 60 seconds apart while joined, and a heartbeat comes every 15 seconds. So
  // one falls within 75 seconds.
  await wait(80_000)
  expect(recorded()).toBeUndefined()
  expect(room.stopLocalAudio).toHaveBeenCalled()
  expect(await ownStorage().get('realtime-audio-session')).toBeUndefined()
})

test('the app tries again if it could not turn the microphone off', async () => {
  await join('A')
  orders.A = 'COMPLETE'
  // Leaving the room fails once, so `close` doesn't reach `forgetOrder` and the order stays
  // remembered.
  room.destroySharedInstance.mockRejectedValueOnce(new Error())
  const stop = stopRealtimeAudio({ orderId: 'A' })
  await wait(1000)
  expect(await stop).toHaveProperty('error')
  open()
  await wait(3000)
  // The keeper's first check finds the visit completed and stops it again, this time with success.
  expect(room.destroySharedInstance).toHaveBeenCalledTimes(2)
  expect(await ownStorage().get('realtime-audio-session')).toBeUndefined()
})

test('signing out ends the recording', async () => {
  // The mounted keeper is what listens for the sign-out event.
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
