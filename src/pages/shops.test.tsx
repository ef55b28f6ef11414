/*
 * Renders places of the app where something is sold against a fake server and a fake WeChat
 * payment, presses their pay buttons, and counts the payments that were started. The table `shops`
 * lists them with their buttons; `open` renders one, `press` goes through its buttons, and
 * `buyTwice` does so two times. `beforeEach` ties the payment to the server's replies by `isPaid`,
 * and some tests undo that tie to see what happens while the server hears nothing. The last two
 * check purchases that must not start at all.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useEffect as mockEffect, type ReactElement, useState } from 'react'
import { Provider } from 'react-redux'
import { storeToken } from '@/api/session'
import { dialogs } from '@/components/Modal/dialog'
import { PanelHost } from '@/components/Modal/PanelHost'
import { MeetOrderDetail } from '@/components/Order/MeetOrderDetail'
import { ToastHost } from '@/components/Toast/ToastHost'
import { config } from '@/config'
import { Storage } from '@/platform/storage'
import { payByWeChat } from '@/platform/weChat'
import { updateToken } from '@/services/auth'
import { GET_MEET_DETAIL } from '@/services/meet'
import { store } from '@/store'
import { PackagePopup } from './Activity/Home/PackagePopup'
import { VipPopup } from './Activity/VIP/VipPopup'
import { ConfirmPay } from './Course/ConfirmPay'
import { PayPopup } from './Exam/components/PayPopup'
import { QuestionListCard } from './Exam/components/QuestionListCard'
import { List } from './HotelOrder/List'
import { HotelOrder } from './Meet/Hotel/HotelOrder'
import PlatformService from './PlatformService'
import { Pay } from './Vip/Pay'

/**
 * Serves both as the result of `useNavigation` and as the `navigation` prop in `page`, so both
 * ways lead to the same stack.
 */
const mockStack = {
  isFocused: () => true,
  canGoBack: () => true,
  getParent() {},
  popTo: jest.fn(),
}
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: (effect: () => void) => mockEffect(effect, [effect]),
  useNavigation: () => mockStack,
  useRoute: () => ({}),
}))
jest.mock('@/platform/weChat', () => ({
  isWeChatInstalled: async () => true,
  payByWeChat: jest.fn(),
}))

/** The responses before and after the payment has arrived. */
const replies = (isPaid: boolean): Record<string, unknown> => ({
  courseMainInfoDetail: { id: 7, isFree: 'N', isPayed: isPaid ? 'Y' : 'N', coursePrice: 99 },
  checkHasPayed: { hasPay: isPaid ? 'Y' : 'N' },
  vipInfo: { vipInfo: { vipType: 'YEAR', vipStatus: isPaid ? 'Y' : 'N', yearMoney: 99 } },
  getDepositPayStatus: { payStatus: isPaid ? 2 : 1, amount: 200 },
  D1: { id: 'D1', orderInfo: { docNo: 'D1', payWay: 'tenPay', payStatus: isPaid ? 2 : 1 } },
  getVipTypes: [],
  queryTypeByTag: [],
})
/** The response to all other requests: an order, or a form that the user has filled in before. */
const anything = {
  docNo: 'D1',
  formBody: JSON.stringify({ form: [{ name: 'joinName', type: 'input' }] }),
  formData: JSON.stringify({ userName: '林晓雯' }),
}

beforeEach(async () => {
  // Before the first night of the room.
  jest.useFakeTimers({ now: new Date('2027-04-30') })
  // Nothing that one test has saved on the device may reach the next.
  await Storage.deleteAll('', { crypt: true })
  let isPaid = false
  jest.mocked(payByWeChat).mockReset()
  // By default the payment goes through without a result: the promise resolves to undefined, but
  // from then on the server's replies show it as paid.
  jest.mocked(payByWeChat).mockImplementation(async () => {
    isPaid = true
    return undefined
  })
  globalThis.fetch = jest.fn(async (address) => {
    const path = String(address).split('/').pop() ?? ''
    // The replies are made anew for each request, so they change as soon as `isPaid` does. Paths
    // that aren't in `replies` get `anything`.
    return Response.json({ code: 0, data: replies(isPaid)[path] ?? anything })
  })
  await storeToken('token')
  store.dispatch(updateToken('token'))
  store.dispatch(GET_MEET_DETAIL.success({ result: { id: '7' } as never }))
  const offer = { hotel: '云州饭店', price: 680, address: '', phone: '', introduction: '' }
  jest.replaceProperty(config, 'hotelOffer', { ...offer, content: '' })
})

const settle = () => act(() => jest.advanceTimersByTimeAsync(500))

/**
 * Its name equals the id in `page`, so a payment for it could be confused with one for the course.
 * A test below relies on that.
 */
const option = { title: '', oldAmount: 399, amount: 199, name: '7' }
const popup = { onClose() {}, reload: async () => {} }
const choice = {
  meetId: '7',
  hotelId: 'h1',
  hotelName: '云州饭店',
  roomTypes: '单间',
  selectItem: '1',
  roomType: 'S' as const,
  inDate: '2027-05-01',
  outDate: '2027-05-02',
  totalPrice: 380,
}
const page: object = { route: { params: { id: '7' } }, navigation: mockStack }
const packages = { packages: [option], redPacket: { record: {}, isLoading: false, reload() {} } }
const bank = { id: '7', questionTag: '静脉治疗', price: 29 } as never
const offers = { alone: option, group: { ...option, name: '11' } }

/**
 * Stands in for the page around the order: once `showRooms` is called, the order is gone, and so
 * are its buttons.
 */
function Room() {
  const [isLeft, setLeft] = useState(false)
  return isLeft ? null : <HotelOrder choice={choice} showRooms={() => setLeft(true)} />
}

type Shop = [name: string, shop: () => ReactElement, buttons: RegExp[], isAsked: boolean]

/** `isAsked`: the server doesn't say whether the user has paid already, so the app asks her. */
const shops: Shop[] = [
  [
    'a course',
    () => <ConfirmPay {...(page as Parameters<typeof ConfirmPay>[0])} />,
    [/立即支付/],
    false,
  ],
  ['a question bank', () => <QuestionListCard bank={bank} />, [/开始练习/, /立即购买/], false],
  ['a membership', () => <Pay {...(page as Parameters<typeof Pay>[0])} />, [/^立即支付/], false],
  ['a room', () => <Room />, [/立即预订/], false],
  ['a package of a hotel', () => <List />, [/去支付/], true],
  ['the deposit', () => <PlatformService />, [/立即支付/], false],
  ['an order', () => <MeetOrderDetail id="D1" />, [/支付订单/], false],
  [
    'courses of the campaign',
    () => <PackagePopup {...popup} {...packages} active="7" />,
    [/立即购买/],
    true,
  ],
  [
    'a membership of the campaign',
    () => <VipPopup {...popup} offers={offers} chosen="alone" />,
    [/立即购买/],
    true,
  ],
]

async function open(shop: ReactElement) {
  render(
    <Provider store={store}>
      {shop}
      <PanelHost />
      <ToastHost />
    </Provider>,
  )
  await settle()
}

async function press(buttons: RegExp[]) {
  for (const button of buttons) {
    // The last match is pressed, because `PanelHost` comes after the shop, so a popup's button
    // wins over one of the page. A button may be missing, for example after the payment, and is
    // then skipped.
    const found = screen.queryAllByText(button).at(-1)
    if (found) fireEvent.press(found)
    await settle()
  }
}

async function buyTwice(shop: ReactElement, buttons: RegExp[]) {
  await open(shop)
  await press(buttons)
  // Shows that the buttons were found, since `press` skips missing ones.
  expect(payByWeChat).toHaveBeenCalledTimes(1)

  // Tries a button in a popup that is still open before the one that opens it. `toReversed` copies
  // the array, which other tests use too.
  await press(buttons.toReversed())
  expect(payByWeChat).toHaveBeenCalledTimes(1)
}
// Dialogs that a test leaves open are closed by their keys, so that the next test doesn't find
// them.
afterEach(() => act(() => ['alert', 'confirm', 'paid-already'].forEach(dialogs.dismiss)))

test.each(shops)('%s is not paid twice if no result arrives', async (...row) => {
  const [, shop, buttons, isAsked] = row
  await buyTwice(shop(), buttons)
  expect(!!screen.queryByText('您可能已经支付过')).toBe(isAsked)
})

test.each(shops)(
  '%s is not paid twice while the server does not know of the payment',
  async (_, shop, buttons) => {
    // Replaces the implementation that sets `isPaid`: the app gets a result, but the server goes
    // on answering that nothing has been paid.
    jest.mocked(payByWeChat).mockResolvedValue(0)
    await buyTwice(shop(), buttons)
  },
)

test.each([
  ['a membership of the campaign', 'a membership', 'is asked first', true],
  // Their ids are the same, but the purchases are different.
  ['courses of the campaign', 'a course', "isn't asked", false],
])('after paying for %s, a user who buys %s %s', async (first, second, _, isAsked) => {
  jest.mocked(payByWeChat).mockResolvedValue(0)
  for (const name of [first, second]) {
    const [, shop, buttons] = shops.find(([one]) => one === name) as Shop
    // The first shop is still mounted, but `screen` refers to the latest render.
    await open(shop())
    await press(buttons)
  }
  expect(!!screen.queryByText('您刚刚支付过')).toBe(isAsked)
  // The question holds back the second payment, so one is counted. Without it both go through.
  expect(payByWeChat).toHaveBeenCalledTimes(isAsked ? 1 : 2)
})

test.each([
  [
    'a course',
    <ConfirmPay key="course" {...(page as Parameters<typeof ConfirmPay>[0])} />,
    { id: 7, isFree: 'N' },
    '暂不可购买',
  ],
  [
    'the membership that is offered with a question bank',
    <PayPopup key="bank" {...{ bank, onClose() {}, onBuySuccess() {} }} />,
    [{ vipType: 'YEAR', money: 1200, hasDiscount: 'Y' }],
    '会员价',
  ],
])('%s without a price is not sold', async (_, shop, data, button) => {
  // Every request gets the data of the row, in which a price is missing: the course, for example,
  // has no `coursePrice`.
  jest.mocked(fetch).mockImplementation(async () => Response.json({ code: 0, data }))
  render(
    <Provider store={store}>
      {shop}
      <PanelHost />
    </Provider>,
  )
  await settle()
  fireEvent.press(screen.getByText(button))
  await settle()
  // A missing price put into a text would read 'undefined', and there must be no pay button
  // either.
  expect(screen.queryByText(/undefined|^立即支付/)).toBeNull()
  expect(payByWeChat).not.toHaveBeenCalled()
})

test('the deposit can not be paid before the address is filled in', async () => {
  const form = [{ name: 'remarks', label: '地址', type: 'input', required: true }]
  // Unlike `anything`, this reply has no `formData`, so the required field has no earlier answer.
  const data = { formBody: JSON.stringify({ form }), docNo: 'D1', amount: 200 }
  jest.mocked(fetch).mockImplementation(async () => Response.json({ code: 0, data }))
  render(
    <Provider store={store}>
      <PlatformService />
      <PanelHost />
    </Provider>,
  )
  await settle()
  for (const button of ['立即支付', '确定']) {
    fireEvent.press(screen.getByText(button))
    await settle()
  }
  expect(screen.getByText('请填写地址')).toBeTruthy()
  expect(payByWeChat).not.toHaveBeenCalled()
})
