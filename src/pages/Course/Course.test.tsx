/*
 * Tests the course page and the payment page with the real store, while the network, navigation,
 * video player and WeChat are replaced. Each test adjusts `replies`, opens a page, and lets
 * `settle` run timers and promises before it checks the screen. Player events are sent by hand
 * through `emit`, which calls the listeners that the mocked player has collected.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { type ComponentType, useEffect as mockEffect } from 'react'
import { BackHandler } from 'react-native'
import { Provider } from 'react-redux'
import { storeToken } from '@/api/session'
import { PanelHost } from '@/components/Modal/PanelHost'
import { ToastHost } from '@/components/Toast/ToastHost'
import { config } from '@/config'
import { Storage } from '@/platform/storage'
import { payByWeChat, shareByWeChat } from '@/platform/weChat'
import { updateToken } from '@/services/auth'
import { store } from '@/store'
import { ConfirmPay } from './ConfirmPay'
import { CourseDetail } from './Detail'
import * as rows from './Detail/lessons'

/**
 * Jest moves `jest.mock` calls above the imports and lets their factories use only those outer
 * variables whose names start with `mock`. That is why this function, the set of listeners and the
 * imported `useEffect` are named so.
 */
const mockGoBack = jest.fn()
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // There is no navigation container here, so a focus effect runs as an ordinary effect, again
  // whenever its callback changes.
  useFocusEffect: (effect: () => void) => mockEffect(effect, [effect]),
  useNavigation: () => ({
    getParent() {},
    isFocused: () => true,
    canGoBack: () => true,
    goBack: mockGoBack,
  }),
}))

/**
 * A listener leaves the set when its subscription is removed, so `emit` doesn't reach components
 * that have cleaned up.
 */
const mockListeners = new Set<{ name: string; callback: (payload: object) => void }>()
jest.mock('expo-video', () => ({
  VideoView: () => null,
  useVideoPlayer: () => ({
    duration: 180,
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
jest.mock('@/platform/network', () => ({ useIsOffline: () => false, onNetworkBack() {} }))
jest.mock('@/platform/weChat', () => ({
  isWeChatInstalled: async () => true,
  payByWeChat: jest.fn(),
  shareByWeChat: jest.fn(),
}))

const video = { courseContentType: 2, videoUrl: 'https://v/1.mp4' }
const course = { id: 7, courseName: '心肺复苏', isFree: 'Y', needOrder: 'Y', author: '陈静' }
const lessons = [
  { id: '7-1', courseName: '胸外按压', ...video },
  { id: '7-2', courseName: '人工呼吸', ...video },
]
let replies: { [path: string]: unknown }
// A reply is found by the last part of the request's path. A path without an entry fails with code
// 1 and a message such as getCourseInfo失败, so a test makes a request fail by setting its entry to
// undefined. A null entry still succeeds, as for `subscribe`.
globalThis.fetch = jest.fn(async (address) => {
  const path = String(address).split('/').pop() ?? ''
  const data = replies[path]
  return Response.json(data === undefined ? { code: 1, msg: `${path}失败` } : { code: 0, data })
})

/**
 * Advancing the fake clock by 500 ms also lets pending promises continue, and `act` applies the
 * resulting state updates before the test goes on.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(500))
async function open(page: ComponentType<never>) {
  const Page = page as ComponentType<object>
  const show = (id: string) => (
    <Provider store={store}>
      <Page {...{ route: { params: { id } } }} />
      <PanelHost />
      <ToastHost />
    </Provider>
  )
  render(show('7'))
  await settle()
  // Rendering the same tree with another id keeps the page mounted, as when a link changes the
  // parameters of an open page.
  return { follow: (id: string) => screen.rerender(show(id)) }
}
const press = async (label: string) => {
  fireEvent.press(screen.getByText(label))
  await settle()
}

const emit = (event: string, payload: object) =>
  act(async () => {
    for (const { name, callback } of mockListeners) if (name === event) callback(payload)
  })

// `clearAllMocks` forgets recorded calls but keeps implementations, so the `fetch` stub still
// answers. The token goes into both the storage and the store, and `replies` is rebuilt so that no
// test sees another's changes.
beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  await Storage.deleteAll('', { crypt: true })
  await storeToken('token')
  store.dispatch(updateToken('token'))
  replies = {
    courseMainInfoDetail: course,
    courses: lessons,
    getCourseInfo: lessons[0],
    subscribe: null,
    getUnUsePackageCount: 0,
    getActiveList: [],
    list: { list: [], count: 0 },
    getShareParam: 'a+b%3D',
  }
})

test("a new lesson has no seek bar; the phone's back, or a lesson that fails to load, ends full screen", async () => {
  const backHandlers: (() => unknown)[] = []
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, handler) => {
    backHandlers.push(handler as () => unknown)
    return { remove() {} }
  })
  await open(CourseDetail)
  await press('胸外按压')
  await emit('statusChange', { status: 'readyToPlay' })
  // The mocked player lasts 180 seconds, hence 03:00.
  expect(screen.getByText('00:00 / 03:00')).toBeTruthy()
  expect(screen.queryByLabelText('播放进度')).toBeNull()
  expect(screen.queryByText('倍速')).toBeNull()

  fireEvent.press(screen.getByLabelText('全屏'))
  expect(screen.queryByLabelText('返回')).toBeNull()
  // The handler registered last is called first, as on a phone. The array is copied so that `pop`
  // leaves the collected handlers in place.
  act(() => void [...backHandlers].pop()?.())
  expect(screen.getByLabelText('返回')).toBeTruthy()

  fireEvent.press(screen.getByLabelText('全屏'))
  // From here on, the next lesson's details can't be loaded. The page must then leave full screen,
  // or the user would have no back button beside the error.
  replies.getCourseInfo = undefined
  await press('选集')
  fireEvent.press(screen.getByRole('radio', { name: '人工呼吸' }))
  await settle()
  expect(screen.getByText('getCourseInfo失败')).toBeTruthy()
  expect(screen.getByLabelText('返回')).toBeTruthy()
})

test('while a lesson plays, only the player re-renders; a link to another course closes it', async () => {
  // The lessons share one name and differ only in id, which is why the press below takes the first
  // match.
  replies.courses = Array.from({ length: 200 }, (_, i) => ({ ...lessons[0], id: `7-${i + 1}` }))
  const { follow } = await open(CourseDetail)
  fireEvent.press(screen.getAllByText('胸外按压')[0] as never)
  await settle()
  await emit('statusChange', { status: 'readyToPlay' })
  // The spy starts after playback has begun, so it counts only the lesson rows drawn from then on.
  const drawn = jest.spyOn(rows, 'studyText')
  await emit('timeUpdate', { currentTime: 42 })
  expect(screen.getByText('00:42 / 03:00')).toBeTruthy()
  expect(drawn).not.toHaveBeenCalled()

  fireEvent.press(screen.getByText('评论'))
  follow('8')
  await settle()
  expect(screen.queryByText('00:42 / 03:00')).toBeNull()
  // The new course does draw rows, which shows that the spy notices them and that the earlier
  // check for no calls means something.
  expect(drawn).toHaveBeenCalled()
})

test('a user shares a course with her personal link', async () => {
  await open(CourseDetail)
  fireEvent.press(screen.getAllByText('分享好友，免费解锁优质课程')[0] as never)
  await settle()
  await press('微信好友')
  // The server's code is already percent-encoded and must be decoded before it is encoded for the
  // link: a+b%3D becomes a+b= and then a%2Bb%3D. Encoding it directly would turn the percent sign
  // into %25.
  const link = `${config.domain}${config.routerBase}/course/detail/7?shadeCode=a%2Bb%3D`
  expect(shareByWeChat).toHaveBeenCalledWith(expect.objectContaining({ link }), 0)
})

test('a like disappears again if its request fails', async () => {
  await open(CourseDetail)
  fireEvent.press(screen.getByLabelText('点赞'))
  // This is checked before `settle`, so the like must show at once, without waiting for the
  // server. No reply is set up for its request, which therefore fails.
  expect(screen.getByLabelText('点赞').props['aria-pressed']).toBe(true)
  await settle()
  expect(screen.getByLabelText('点赞').props['aria-pressed']).toBe(false)
})

// Each row holds a word for the test's name, the code that WeChat returns, the expected message
// and how often the page goes back. After a payment, the user confirms the message first; after a
// cancellation she stays on the page.
test.each([
  ['made', 0, '购买成功', 1],
  ['cancelled', -2, '您取消了支付', 0],
])('a user is told that her payment was %s', async (_, code, text, returns) => {
  Object.assign(replies, {
    courseMainInfoDetail: { ...course, isFree: 'N', coursePrice: 99 },
    insert: { docNo: 'D1' },
    APP: {},
  })
  jest.mocked(payByWeChat).mockResolvedValue(code)
  await open(ConfirmPay)
  await press('立即支付')
  expect(screen.getByText(text)).toBeTruthy()
  if (returns) await press('确定')
  expect(mockGoBack).toHaveBeenCalledTimes(returns)
})

test('a course that the user has bought is not sold again', async () => {
  replies.courseMainInfoDetail = { ...course, isFree: 'N', isPayed: 'Y' }
  await open(ConfirmPay)
  expect(screen.queryByText('立即支付')).toBeNull()
})
