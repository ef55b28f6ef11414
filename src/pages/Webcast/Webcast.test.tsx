/*
 * Runs the detail page of a webcast against fakes of its surroundings: navigation, the video
 * player, the chat socket and the server. `beforeEach` renders the page with a live stream that is
 * ready to play. A test then changes what the fakes answer, sends player events with `emit`, lets
 * fake time pass with `wait`, and looks at the screen or counts the requests. The variables that
 * the fakes read are shared, so `beforeEach` sets them again before it renders.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { type ComponentProps, useEffect as mockEffect } from 'react'
import { BackHandler, Platform } from 'react-native'
import { Provider } from 'react-redux'
import { PanelHost } from '@/components/Modal/PanelHost'
import { ToastHost } from '@/components/Toast/ToastHost'
import { config } from '@/config'
import { shareByWeChat } from '@/platform/weChat'
import { logout } from '@/services/auth'
import { store } from '@/store'
import { WebcastDetail } from './Detail'

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useFocusEffect: (effect: () => void) => mockEffect(effect, [effect]),
  useNavigation: () => ({ getParent() {}, isFocused: () => true, canGoBack: () => true }),
}))

/**
 * Jest moves `jest.mock` calls above the imports, and lets their factories use outer variables
 * only if the names begin with `mock`.
 */
let mockDuration: number
const mockListeners = new Set<{ name: string; callback: (payload: object) => void }>()
jest.mock('expo-video', () => ({
  VideoView: () => null,
  useVideoPlayer: () => ({
    // A getter, so that a test can change the length of the stream while the player exists.
    get duration() {
      return mockDuration
    },
    play() {},
    pause() {},
    replaceAsync: async () => {},
    addListener(name: string, callback: (payload: object) => void) {
      const listener = { name, callback }
      mockListeners.add(listener)
      return { remove: () => mockListeners.delete(listener) }
    },
  }),
}))
jest.mock('@/components/BridgeWebView', () => ({ BridgeWebView: () => null }))
jest.mock('@/platform/network', () => ({ useIsOffline: () => false, onNetworkBack() {} }))
jest.mock('@/platform/weChat', () => ({ shareByWeChat: jest.fn() }))
jest.mock('@/platform/uuid', () => jest.requireActual('node:crypto'))

/**
 * Its recorded calls double as the list of the page's socket listeners, which `emit` below walks
 * through. `clearAllMocks` empties them before the next page is rendered.
 */
const mockListen = jest.fn().mockReturnThis()
const mockSocket = {
  connected: false,
  on: mockListen,
  off: jest.fn().mockReturnThis(),
  /** The room sends each message back. */
  emit: jest.fn(async (event: string, text: string) => {
    await null
    for (const [name, hear] of mockListen.mock.calls) if (name === event) hear(JSON.parse(text))
  }),
  close: jest.fn(),
}
jest.mock('socket.io-client', () => ({ __esModule: true, default: () => mockSocket }))

const webcast = {
  id: '7',
  meetName: '伤口评估',
  streamState: 'playing',
  hls: 'https://v/1.m3u8',
  isRecordViewTime: '1',
}
let isOpen: boolean
let streamState: string
let requests: string[]
globalThis.fetch = jest.fn(async (address) => {
  // The last part of the address picks the reply, so 7 answers a request that ends with the
  // webcast's id. A path without a reply still succeeds, but brings no data.
  const path = String(address).split('/').pop() ?? ''
  requests.push(path)
  const replies: { [path: string]: unknown } = {
    getLiveDetail: { isNeedLogin: isOpen ? 'N' : 'Y', liveInfoModel: { ...webcast, streamState } },
    7: { chatId: 'R7' },
    getChatContentInfoList: { list: [], count: 0 },
  }
  return Response.json({ code: 0, data: replies[path] })
})
const countRecords = () => requests.filter((path) => path === 'addLiveViewTimeRecord').length

/**
 * Also runs promise callbacks between the timers, which the fake requests need to finish.
 */
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time))
const settle = () => wait(500)
const isShown = () => !!screen.queryByLabelText('视频画面')
const press = async (label: string) => {
  fireEvent.press(screen.getByLabelText(label))
  await settle()
}
/** Emits an event of the device's video player. */
const emit = (event: string, payload: object) =>
  act(async () => {
    for (const { name, callback } of mockListeners) if (name === event) callback(payload)
  })
/**
 * Both ends are played: 3600 to 3659 are 60 events, but 59 seconds.
 */
async function play(from: number, to: number) {
  for (let currentTime = from; currentTime <= to; currentTime += 1) {
    await emit('timeUpdate', { currentTime })
  }
}

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  isOpen = true
  streamState = 'playing'
  mockDuration = Number.POSITIVE_INFINITY
  requests = []
  mockSocket.connected = false
  const navigation = { isFocused: () => true, setOptions() {} }
  const screenProps = { route: { params: { liveId: '7' } }, navigation }
  render(
    <Provider store={store}>
      <WebcastDetail {...(screenProps as unknown as ComponentProps<typeof WebcastDetail>)} />
      <PanelHost />
      <ToastHost />
    </Provider>,
  )
  await settle()
  await emit('statusChange', { status: 'readyToPlay' })
})

test('a message stays in the text field until the chat room is connected', async () => {
  if (Platform.OS === 'ios') {
    expect(screen.queryByLabelText('发言')).toBeNull()
    fireEvent.press(screen.getByText('说点什么...'))
    await settle()
  }
  const field = () => screen.getByPlaceholderText('说点什么...')
  fireEvent.changeText(field(), '可以留几天？')
  await press('发送')
  expect(field().props.value).toBe('可以留几天？')
  expect(screen.getByText('正在连接聊天室，请稍后再发')).toBeTruthy()

  mockSocket.connected = true
  await press('发送')
  expect(field().props.value).toBe('')
  // The second argument of the last `emit` is the message as JSON, with its text URI-encoded in
  // `c`.
  const [, text = ''] = mockSocket.emit.mock.lastCall ?? []
  expect(JSON.parse(text)).toMatchObject({ c: encodeURIComponent('可以留几天？') })
})

test('a viewer shares the address of the webcast', async () => {
  await press('分享')
  fireEvent.press(screen.getByText('朋友圈'))
  await settle()
  const link = `${config.domain}${config.routerBase}/video/detail/7`
  expect(shareByWeChat).toHaveBeenCalledWith(expect.objectContaining({ link }), 1)
})

test("the phone's back button leaves full screen, not the webcast", async () => {
  const backHandlers: (() => unknown)[] = []
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, handler) => {
    backHandlers.push(handler as () => unknown)
    return { remove() {} }
  })
  await press('全屏')
  expect(screen.queryByLabelText('返回')).toBeNull()
  // React Native first asks the handler that was added last. `void` keeps its result from `act`,
  // which expects nothing or a promise.
  act(() => void backHandlers.pop()?.())
  expect(screen.getByLabelText('返回')).toBeTruthy()
})

test('each minute that was really played is reported once', async () => {
  // The jump from 0 to 3600 is longer than `LONGEST_STEP` and doesn't count, which leaves 59
  // seconds. Second 3660 makes it 60.
  await play(3600, 3659)
  expect(countRecords()).toBe(0)
  await play(3660, 3660)
  expect(countRecords()).toBe(1)
  // The stream was opened again, and its time starts at 0.
  await play(0, 59)
  // 59 seconds have been added since the jump back to 0. The jump to 500 adds nothing, and 501
  // completes the second minute.
  await play(500, 500)
  expect(countRecords()).toBe(1)
  await play(501, 501)
  expect(countRecords()).toBe(2)
})

test('an ended stream stays closed until it is live again, and its end is reported once', async () => {
  const openAgain = async () => {
    // `SPREAD` in `useStream` limits a wait to 120 seconds, so 125 are enough for the next
    // request.
    for (let second = 0; second < 125 && !isShown(); second += 1) await wait(1000)
    expect(isShown()).toBe(true)
  }
  const end = () => emit('playToEnd', {})
  await press('全屏')
  await end()
  expect(screen.getByText('直播已结束')).toBeTruthy()

  // Opened again, the stream is now a video of its last 24 seconds.
  mockDuration = 24
  // In each round the webcast is loaded again and its stream opened, until `onLoad` gets a finite
  // length and closes it.
  for (let time = 0; time < 3; time += 1) {
    await openAgain()
    expect(screen.getByLabelText('返回')).toBeTruthy()
    await emit('statusChange', { status: 'readyToPlay' })
    expect(screen.getByText('直播已结束')).toBeTruthy()
  }
  await openAgain()
  // Errors now take the place of a length: `onLost` closes the stream again.
  for (let second = 0; second < 15 && isShown(); second += 1) {
    await emit('statusChange', { status: 'error' })
    await wait(1000)
  }
  expect(screen.getByText('直播已结束')).toBeTruthy()

  mockDuration = Number.POSITIVE_INFINITY
  await openAgain()
  await emit('statusChange', { status: 'readyToPlay' })
  await wait(60_000)
  expect(isShown()).toBe(true)
  await end()
  // The stream has ended twice, but `hasEnded` in `useViewRecords` lets one report through.
  expect(countRecords()).toBe(1)
})

test.each(['loading', 'error'])(
  'when a stream stops (%s), its latest state is loaded and shown',
  async (status) => {
    // The page was loaded as live, so it can learn of the end only by loading the webcast again.
    streamState = 'end'
    for (let second = 0; second < 75; second += 1) {
      await emit('statusChange', { status })
      await wait(1000)
    }
    expect(screen.getByText('直播已结束')).toBeTruthy()
  },
)

test('a sign-out closes a webcast that only signed-in users can watch', async () => {
  isOpen = false
  await act(async () => store.dispatch(logout()))
  await settle()
  // One is from `beforeEach`, the other is sent because the sign-out changes the record's name in
  // `useWebcast`.
  expect(requests.filter((path) => path === 'getLiveDetail')).toHaveLength(2)
  expect(screen.queryByLabelText('视频画面')).toBeNull()
  expect(screen.getByText('登录后观看直播')).toBeTruthy()
  expect(mockSocket.close).toHaveBeenCalled()
})
