/*
 * Runs payments against an event emitter that stands in for the native module. A call is first
 * accepted or refused by a `ResponseData` event; the outcome of the payment comes separately, as a
 * `ResponseFromNotification` event that a test emits or withholds. The tests then check what
 * `wxPay` resolves with and which toast it shows.
 */
import { AppState } from 'react-native'
import { toast } from './Toast/toasts'
import { wxPay } from './wxPay'

/** Replaces the native module, which answers each call by an event with the id of the call. */
jest.mock('expo', () => {
  // Jest hoists this mock above the imports, so the factory can't use them and takes the emitter
  // from `globalThis`.
  const weChat = new globalThis.expo.EventEmitter<{ ResponseData: (answer: object) => void }>()
  const accept = ({ id }: { id: string }) => weChat.emit('ResponseData', { id, success: true })
  Object.assign(weChat, { registerApp: accept, requestPayment: jest.fn(accept) })
  return { requireOptionalNativeModule: () => weChat }
})
const weChat = jest.requireMock('expo').requireOptionalNativeModule()

const toasts = jest.spyOn(toast, 'show').mockReturnValue(() => {})
const order = { partnerid: 'p', prepayid: 'o', package: 'Sign=WXPay', noncestr: 'n' }

const pay = () => wxPay({ ...order, timestamp: '1700000000', sign: 's' })

beforeEach(() => {
  jest.useFakeTimers()
  // Forgets the recorded calls but keeps the implementations, so `accept` still answers and toasts
  // stay silent.
  jest.clearAllMocks()
})
// A listener left behind would also hear the result of the next payment.
afterEach(() => expect(weChat.listenerCount('ResponseFromNotification')).toBe(0))

test.each([
  [0, true, undefined],
  [-2, false, '您取消了支付'],
  [-1, false, '支付失败'],
])('result %s of WeChat: paid %s, message %s', async (errorCode, isPaid, text) => {
  const paid = pay()
  // Lets the pending promises run first, so that the result isn't emitted before anything listens
  // for it.
  await jest.advanceTimersByTimeAsync(0)
  weChat.emit('ResponseFromNotification', { type: 'PayResp', errorCode })
  expect(await paid).toBe(isPaid)
  expect(toasts.mock.calls[0]?.[0]).toBe(text)
  expect(weChat.requestPayment.mock.calls[0]?.[0]).toMatchObject({
    partnerId: 'p',
    prepayId: 'o',
    timeStamp: '1700000000',
  })
})

test('shows an error if WeChat is not installed', async () => {
  weChat.requestPayment.mockImplementationOnce(({ id }: { id: string }) =>
    weChat.emit('ResponseData', { id, success: false }),
  )
  expect(await pay()).toBe(false)
  expect(toasts).toHaveBeenCalledWith('微信支付有误，您的设备上未检测到微信客户端')
})

test('stops waiting when the user comes back from WeChat without a result', async () => {
  const states = jest.spyOn(AppState, 'addEventListener')
  const paid = pay()
  await jest.advanceTimersByTimeAsync(0)
  // The handler that the payment has registered, called below to play the user's way to WeChat and
  // back.
  const change = states.mock.lastCall?.[1]
  change?.('background')
  await jest.advanceTimersByTimeAsync(60_000)
  change?.('active')
  await jest.advanceTimersByTimeAsync(5000)
  expect(await paid).toBeUndefined()
  expect(toasts).toHaveBeenCalledWith('未收到支付结果，请稍后查看订单')
})
