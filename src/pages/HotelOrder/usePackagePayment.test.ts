import { renderHook } from '@testing-library/react-native'
import { dialogs } from '@/components/Modal/dialog'
import { toast } from '@/components/Toast/toasts'
import { hasAlipay, payByAlipay } from '@/platform/alipay'
import { Storage } from '@/platform/storage'
import { isWeChatInstalled, payByWeChat } from '@/platform/weChat'
import { usePackagePayment } from './usePackagePayment'

jest.mock('@/platform/alipay')
jest.mock('@/platform/weChat')

const mockDispatch = jest.fn()
jest.mock('@/store', () => ({ useDispatch: () => mockDispatch }))

const toasts = jest.spyOn(toast, 'show').mockReturnValue(() => {})
const alerts = jest.spyOn(dialogs, 'showAlert').mockReturnValue()

beforeEach(async () => {
  jest.clearAllMocks()
  await Storage.deleteAll('', { crypt: true })
  mockDispatch.mockResolvedValue({ docNo: '1', body: 'order=1' })
  jest.mocked(isWeChatInstalled).mockResolvedValue(true)
  jest.mocked(hasAlipay).mockReturnValue(true)
})

const pay = (way: 'tenPay' | 'aliPay') =>
  renderHook(() => usePackagePayment()).result.current('7', way)

test.each([
  ['tenPay', 0, undefined],
  ['tenPay', -2, '您取消了支付'],
  ['aliPay', 9000, undefined],
  ['aliPay', 6001, '您取消了支付'],
  ['aliPay', 4000, '支付失败'],
] as const)('%s returns %s: the user sees the result', async (way, code, text) => {
  jest.mocked(way === 'aliPay' ? payByAlipay : payByWeChat).mockResolvedValue(code)
  await pay(way)
  expect(toasts.mock.lastCall?.[0]).toBe(text)
  expect(alerts).toHaveBeenCalledTimes(text ? 0 : 1)
})

test('nothing is ordered if the phone has no app to pay with', async () => {
  jest.mocked(isWeChatInstalled).mockResolvedValue(false)
  jest.mocked(hasAlipay).mockReturnValue(false)
  await pay('tenPay')
  await pay('aliPay')
  expect(toasts).toHaveBeenCalledTimes(2)
  expect(mockDispatch).not.toHaveBeenCalled()
})
