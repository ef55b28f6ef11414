/*
 * Tests sharing to WeChat with an event emitter in place of the native module. Each request gets
 * its reply as a `ResponseData` event with the same `id`, and the tests themselves emit WeChat's
 * later message. A successful registration is kept for the whole run, so the test without WeChat
 * has to come first.
 */
import { AppState, Image, Platform } from 'react-native'

type Request = { id: string; coverUrl?: string }

/** Replaces the native module. It refuses pages with a picture, as if the picture had failed to load. */
jest.mock('expo', () => {
  const weChat = new globalThis.expo.EventEmitter<Record<string, (message: object) => void>>()
  const answer = (id: string, success: boolean) =>
    setTimeout(() => weChat.emit('ResponseData', { id, success }))
  Object.assign(weChat, {
    isInstalled: true,
    registerApp: ({ id }: Request) => answer(id, mockSdk.isInstalled),
    shareWebpage: jest.fn(({ id, coverUrl }: Request) => answer(id, !coverUrl)),
    shareImage: jest.fn(({ id }: Request) => answer(id, true)),
  })
  return { requireOptionalNativeModule: () => weChat }
})
const mockSdk = jest.requireMock('expo').requireOptionalNativeModule()

const { shareByWeChat, sharePictureByWeChat }: typeof import('./weChat') = require('./weChat')

const getSize = jest.spyOn(Image, 'getSize') as jest.Mock
beforeEach(() => {
  jest.clearAllMocks()
  // `clearAllMocks` forgets calls but keeps implementations, so the rejection that one test sets
  // must be replaced here.
  getSize.mockResolvedValue({ width: 300, height: 300 })
})

const page = { title: '护理大会', description: '今晚八点', link: 'http://site/video/detail/7' }

test('sharing fails with a message if WeChat is not installed', async () => {
  mockSdk.isInstalled = false
  await expect(shareByWeChat(page, 0)).rejects.toEqual({ msg: '您的设备上未检测到微信客户端' })
  mockSdk.isInstalled = true
})

test('a page is shared without its picture if the picture fails to load', async () => {
  await shareByWeChat({ ...page, picture: 'http://site/海报%201.png' }, 1)
  const request = { title: page.title, webpageUrl: page.link, scene: 1 }
  // `encodeURI` turns the "%20" into "%2520", and `encoded` turns "%25" back into "%", so the
  // space isn't encoded twice.
  const withPicture = { ...request, coverUrl: 'http://site/%E6%B5%B7%E6%8A%A5%201.png' }
  const withoutPicture = { ...request, coverUrl: undefined }
  expect(mockSdk.shareWebpage.mock.calls.flat()).toMatchObject(
    Platform.OS === 'android' ? [withPicture, withoutPicture] : [withoutPicture],
  )
})

test('an address that returns no picture is not passed to WeChat', async () => {
  getSize.mockRejectedValue(new Error('unknown image format'))
  await shareByWeChat({ ...page, picture: 'http://site/index.html' }, 0)
  expect(mockSdk.shareWebpage.mock.calls).toMatchObject([[{ coverUrl: undefined }]])
  await expect(sharePictureByWeChat('http://site/海报.jpg', 0)).rejects.toBeTruthy()
  expect(mockSdk.shareImage).not.toHaveBeenCalled()
})

// The rows with a message come first: it also ends the answers that earlier tests have left open,
// whose listeners would otherwise spoil the count in the last row.
test.each([
  [0, { type: '', errorCode: 0 }],
  [-2, { type: 'PayResp', errorCode: -2 }],
  [undefined, undefined],
])('the result is %s when WeChat sends %j', async (expected, message) => {
  const states = jest.spyOn(AppState, 'addEventListener')
  const { answer } = await shareByWeChat(page, 0)
  // Only now, because the mocked module replies by `setTimeout`, and sharing would never finish
  // with fake timers. The 3000 ms wait starts later, with "active", so the 5000 ms below cover it.
  jest.useFakeTimers()
  if (message) mockSdk.emit('ResponseFromNotification', message)
  else states.mock.lastCall?.[1]('active')
  jest.advanceTimersByTime(5000)
  expect(await answer).toBe(expected)
  expect(mockSdk.listenerCount('ResponseFromNotification')).toBe(0)
  jest.useRealTimers()
})
