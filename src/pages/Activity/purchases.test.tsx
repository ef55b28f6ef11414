import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { Provider } from 'react-redux'
import { PanelHost } from '@/components/Modal/PanelHost'
import { ToastHost } from '@/components/Toast/ToastHost'
import { Storage } from '@/platform/storage'
import { payByWeChat } from '@/platform/weChat'
import { store } from '@/store'
import { PackagePopup } from './Home/PackagePopup'
import { VipPopup } from './VIP/VipPopup'

const mockNavigate = jest.fn()
jest.mock('@/hooks/useNavigation', () => ({ useNavigation: () => ({ isFocused: () => true }) }))
jest.mock('@/routes/rootNavigation', () => ({
  navigateByRoot: (route: string) => mockNavigate(route),
}))
jest.mock('@/platform/weChat', () => ({
  isWeChatInstalled: async () => true,
  payByWeChat: jest.fn(),
}))

let orders: object[]
jest.spyOn(globalThis, 'fetch').mockImplementation(async (_, init) => {
  if (init?.body) orders.push(JSON.parse(String(init.body)))
  return Response.json({ code: 0, data: { docNo: '7' } })
})

const wait = () => act(() => jest.advanceTimersByTimeAsync(500))
const reload = jest.fn(async () => {})
const onClose = jest.fn()

async function open(popup: ReactElement) {
  jest.useFakeTimers()
  jest.clearAllMocks()
  orders = []
  // Otherwise the app would ask whether the user wants to pay a second time.
  await Storage.deleteAll('', { crypt: true })
  render(
    <Provider store={store}>
      {popup}
      <PanelHost />
      <ToastHost />
    </Provider>,
  )
  await wait()
}
async function press(text: string) {
  fireEvent.press(screen.getByText(text))
  await wait()
}

const option = { title: '', oldAmount: 399 }
const packages = [
  { ...option, name: '10', amount: 199 },
  { ...option, name: '11', amount: 99.9 },
]
const redPacket = { record: { id: '81', isDelete: 'N' }, isLoading: false, reload: jest.fn() }
const offers = {
  alone: { ...option, name: '@900', amount: 1080 },
  group: { ...option, name: '700', amount: 840 },
}
const popups = {
  package: <PackagePopup {...{ packages, redPacket, onClose, reload }} active="10" />,
  membership: <VipPopup {...{ offers, onClose, reload }} chosen="group" groupId="81" />,
}

test.each([
  ['package', '199元立即购买', 0, '购买成功，去兑换课程', 'Activity'],
  ['package', '199元立即购买', -2, '您取消了支付', undefined],
  ['package', '199元立即购买', undefined, '未收到支付结果，请稍后查看订单', undefined],
  ['membership', '840元立即购买', 0, '购买成功，去看看我的会员', 'Vip'],
  ['membership', '840元立即购买', -2, '您取消了支付', undefined],
  ['membership', '840元立即购买', undefined, '未收到支付结果，请稍后查看订单', undefined],
] as const)('a %s bought by “%s” with the result %s shows “%s”', async (...purchase) => {
  const [kind, button, result, message, next] = purchase
  jest.mocked(payByWeChat).mockResolvedValue(result)
  await open(popups[kind])
  await press(button)
  expect(screen.getByText(message)).toBeTruthy()
  expect(onClose).toHaveBeenCalledTimes(1)
  expect(reload).toHaveBeenCalledTimes(1)
  if (next) await press(next === 'Vip' ? '去查看' : '去兑换')
  expect(mockNavigate.mock.calls.map(([route]) => route)).toEqual(next ? [next] : [])
})

test('the button shows the price with the coupon, and the order spends the coupon', async () => {
  jest.mocked(payByWeChat).mockResolvedValue(-2)
  await open(popups.package)
  await press('使用课程优惠券可享九折优惠')
  expect(screen.getByText('179.1元立即购买')).toBeTruthy()
  fireEvent.press(screen.getAllByRole('radio')[1] as never)
  await wait()
  await press('89.91元立即购买')
  expect(orders).toMatchObject([{ courseFid: '11', payType: 2, userShareId: '81' }])
})

test('a user who buys the membership alone joins no group', async () => {
  jest.mocked(payByWeChat).mockResolvedValue(-2)
  await open(<VipPopup {...{ offers, onClose, reload }} chosen="alone" groupId="81" />)
  await press('1080元立即购买')
  expect(orders).toEqual([
    { vipType: 'YEAR', isGroupon: 'N', payWay: 'tenPay', environment: 'APP_PAY' },
  ])
})
