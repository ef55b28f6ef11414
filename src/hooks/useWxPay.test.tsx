import { act, renderHook } from '@testing-library/react-native'
import { dialogs } from '@/components/Modal/dialog'
import { toast } from '@/components/Toast/toasts'
import { Storage } from '@/platform/storage'
import { isWeChatInstalled, payByWeChat } from '@/platform/weChat'
import { useWxPay } from './useWxPay'

jest.mock('@/platform/weChat', () => ({ payByWeChat: jest.fn(), isWeChatInstalled: jest.fn() }))
let mockIsFocused = true
jest.mock('./useNavigation', () => ({
  useNavigation: () => ({ goBack: jest.fn(), isFocused: () => mockIsFocused }),
}))

const toasts = jest.spyOn(toast, 'show').mockReturnValue(() => {})
const alerts = jest.spyOn(dialogs, 'showAlert').mockReturnValue()
const order = { partnerid: '', prepayid: '', package: '', noncestr: '', timestamp: '', sign: '' }
const MISSING = '您的设备上未检测到微信客户端'

beforeEach(async () => {
  jest.clearAllMocks()
  mockIsFocused = true
  await Storage.deleteAll('', { crypt: true })
  jest.mocked(isWeChatInstalled).mockResolvedValue(true)
})

/** Returns how often `onSuccess` was called, what `reload` was called with, and the toasts. */
async function pay(getPayInfo = async () => order) {
  const [onSuccess, reload] = [jest.fn(), jest.fn()]
  const { result } = renderHook(() => useWxPay(reload))
  const purchase = { getPayInfo, type: 'COURSE' as const, id: '1' }
  await act(() => result.current.wxPay({ ...purchase, onSuccess }))
  return {
    outcome: [onSuccess.mock.calls.length, ...reload.mock.calls.flat()],
    texts: toasts.mock.calls.map(([text]) => text),
  }
}

test.each([
  ['paid', 0, [1, true], []],
  ['cancelled', -2, [0, false], ['您取消了支付']],
  ['refused', -1, [0, false], ['支付失败']],
  ['without a result', undefined, [0, false], ['未收到支付结果，请稍后查看订单']],
])('reports a payment that is %s', async (_, code, outcome, texts) => {
  jest.mocked(payByWeChat).mockResolvedValue(code)
  expect(await pay()).toEqual({ outcome, texts })
})

test('a user without WeChat is told so, and the order is created all the same', async () => {
  jest.mocked(isWeChatInstalled).mockResolvedValue(false)
  jest.mocked(payByWeChat).mockRejectedValue(new Error(MISSING))
  const getPayInfo = jest.fn(async () => order)
  expect(await pay(getPayInfo)).toEqual({
    outcome: [0, false],
    texts: [MISSING, `微信支付有误，${MISSING}`],
  })
  expect(getPayInfo).toHaveBeenCalledTimes(1)
})

test.each([
  ['is refused', { code: 1, msg: '课程已下架' }, [0, false]],
  ['never reaches the server', { msg: '网络有误' }, [0]],
])('WeChat does not open for an order that %s', async (_, failure, outcome) => {
  const fail = () => Promise.reject(failure)
  expect(await pay(fail)).toEqual({ outcome, texts: [failure.msg] })
  expect(payByWeChat).not.toHaveBeenCalled()
})

test('no payment opens if the user leaves the page before the order is created', async () => {
  async function leave() {
    mockIsFocused = false
    return order
  }
  expect(await pay(leave)).toEqual({ outcome: [0], texts: [] })
  expect(payByWeChat).not.toHaveBeenCalled()
})

test('resolves when the payment has ended, and shows its success if `onSuccess` is missing', async () => {
  let answer = (_: number) => {}
  jest.mocked(payByWeChat).mockReturnValue(new Promise((resolve) => (answer = resolve)))
  const { result } = renderHook(() => useWxPay(() => {}))
  const ended = jest.fn()
  const payment = result.current.wxPay({ getPayInfo: async () => order, type: 'VIP', id: 'YEAR' })
  payment.then(ended)
  await act(async () => {})
  expect(ended).not.toHaveBeenCalled()
  answer(0)
  await act(() => payment)
  expect(alerts).toHaveBeenCalledWith(expect.objectContaining({ info: '购买成功' }))
})
