import { act, renderHook } from '@testing-library/react-native'
import { dialogs } from '@/components/Modal/dialog'
import { toast } from '@/components/Toast/toasts'
import { isWeChatInstalled, payByWeChat } from '@/platform/weChat'
import { useWxPay } from './useWxPay'

jest.mock('@/platform/weChat', () => ({ payByWeChat: jest.fn(), isWeChatInstalled: jest.fn() }))
jest.mock('./useNavigation', () => ({ useNavigation: () => ({ goBack: jest.fn() }) }))

const toasts = jest.spyOn(toast, 'show').mockReturnValue(() => {})
const alerts = jest.spyOn(dialogs, 'showAlert').mockReturnValue()
const order = { partnerid: '', prepayid: '', package: '', noncestr: '', timestamp: '', sign: '' }
const MISSING = '您的设备上未检测到微信客户端'

beforeEach(() => {
  jest.clearAllMocks()
  jest.mocked(isWeChatInstalled).mockResolvedValue(true)
})

async function pay(getPayInfo = async () => order) {
  const { result } = renderHook(() => useWxPay())
  const [onSuccess, onFailure] = [jest.fn(), jest.fn()]
  const purchase = { getPayInfo, onFailure, type: 'COURSE' as const, id: '1' }
  await act(() => result.current.wxPay({ ...purchase, onSuccess }))
  return {
    outcome: [onSuccess.mock.calls.length, onFailure.mock.calls.length],
    told: toasts.mock.calls.map(([text]) => text),
  }
}

test.each([
  ['paid', 0, [1, 0], []],
  ['cancelled', -2, [0, 1], ['您取消了支付']],
  ['refused', -1, [0, 1], ['支付失败']],
  ['without a result', undefined, [0, 1], ['未收到支付结果，请稍后查看订单']],
])('a payment %s', async (_, code, outcome, told) => {
  jest.mocked(payByWeChat).mockResolvedValue(code)
  expect(await pay()).toEqual({ outcome, told })
})

test('without WeChat she is told, and the order is made all the same', async () => {
  jest.mocked(isWeChatInstalled).mockResolvedValue(false)
  jest.mocked(payByWeChat).mockRejectedValue(new Error(MISSING))
  const getPayInfo = jest.fn(async () => order)
  expect(await pay(getPayInfo)).toEqual({
    outcome: [0, 1],
    told: [MISSING, `微信支付有误，${MISSING}`],
  })
  expect(getPayInfo).toHaveBeenCalledTimes(1)
})

test('an order that fails never reaches WeChat', async () => {
  const refuse = () => Promise.reject({ msg: '课程已下架' })
  expect(await pay(refuse)).toEqual({ outcome: [0, 1], told: ['课程已下架'] })
  expect(payByWeChat).not.toHaveBeenCalled()
})

test('resolves when the attempt has ended, and tells of a success that nobody waits for', async () => {
  let answer = (_: number) => {}
  jest.mocked(payByWeChat).mockReturnValue(new Promise((resolve) => (answer = resolve)))
  const { result } = renderHook(() => useWxPay())
  const ended = jest.fn()
  const payment = result.current.wxPay({ getPayInfo: async () => order, type: 'VIP', id: 'YEAR' })
  payment.then(ended)
  await act(async () => {})
  expect(ended).not.toHaveBeenCalled()
  answer(0)
  await act(() => payment)
  expect(alerts).toHaveBeenCalledWith(expect.objectContaining({ info: '购买成功' }))
})
