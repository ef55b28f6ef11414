import { Platform } from 'react-native'
import { dialogs } from '@/components/Modal/dialog'
import { Storage } from '@/platform/storage'
import type { WXAuthScreens } from '@/routes/routes'
import type { Dispatch, RequestAction } from '@/services/request'
import { carryOut, type Sent } from '@/services/testing'
import { purchaseOf } from './purchases'

type Params = Omit<WXAuthScreens['Pay'], 'time'>

jest.replaceProperty(Platform, 'OS', 'web')

/** Orders and requests the payment, as the page does. Returns the requests and the screens that open next. */
async function buy(purchase: Params, answer: object = { reply: { docNo: 'D1' } }) {
  const sent: Sent[] = []
  const dispatch = (async (action: RequestAction<unknown>) => {
    const done = await carryOut(action, answer)
    sent.push(...done.sent)
    if ('error' in done) throw done.error
    return done.result
  }) as Dispatch

  const params = { time: 1, ...purchase }
  const { order, getPayInfo, next } = purchaseOf(params)
  const { docNo } = await order(params, dispatch)
  await dispatch(getPayInfo(docNo, 'me'))
  const screens = next(params)?.map(
    ({ name, params = {} }) => `${name} ${Object.values(params)[0]}`,
  )
  return { sent, paths: sent.map(([, path]) => path), screens }
}

const param = { meetId: '7', hotelId: 'h1' } as Params['param']
const questionBanks = ['Home Home', 'Exam Mine', 'Exam MineQuestion']
const coursePay = '/new/course/order/pay/D1/me'

test.each<[Params, paths: string[], screens: string[] | undefined]>([
  [{ type: 'MEETING', id: '7', docNo: 'D1' }, ['/pay/D1/me'], ['Home Meeting', 'Meet MeetDetail']],
  [
    { type: 'MEETING', id: 'PACKAGE', docNo: 'D1' },
    ['/pay/D1/me'],
    ['Home Home', 'PlatformService undefined'],
  ],
  [
    { type: 'WEBCAST', id: '7', docNo: 'D1' },
    ['/pay/D1/me'],
    ['Home Home', 'Webcast WebcastDetail'],
  ],
  [
    { type: 'COURSE', id: '7' },
    ['/new/course/order/insert', coursePay],
    ['Home Lesson', 'Course CourseDetail'],
  ],
  [{ type: 'QUESTION', id: '7' }, ['/QuestionTagPrice/insert', coursePay], questionBanks],
  [{ type: 'VIP', id: 'YEAR' }, ['/vipPay/addVipPay', '/vipPay/pay/D1/me'], undefined],
  [
    { type: 'VIP', id: 'YEAR', fromPage: 'QUESTION' },
    ['/vipPay/addVipPay', '/vipPay/pay/D1/me'],
    questionBanks,
  ],
  [
    { type: 'HOTEL', id: '7', param },
    ['/meetHotel/addMeetHotelDetail', '/meetHotel/pay/D1/me'],
    ['Home Meeting', 'Meet Accommodation'],
  ],
])('%j sends the right requests, then opens the right pages', async (purchase, paths, screens) => {
  expect(await buy(purchase)).toMatchObject({ paths, screens })
})

test('an order contains the promoter whose link led to the course', async () => {
  await Storage.save('COURSE_SHARE', '0012')
  const { sent } = await buy({ type: 'COURSE', id: '7' })
  const order = { courseFid: '7', payWay: 'tenPay', environment: 'WX_HTML' }
  expect(sent[0]?.[2]).toEqual({ data: { ...order, identifyRandomStr: '0012' } })
})

test.each([
  ['a hotel', { type: 'HOTEL', id: '7', param } as const, true],
  ['a course at the same price', { type: 'COURSE', id: '7', price: 39 } as const, false],
  ['a course at another price', { type: 'COURSE', id: '7', price: 29 } as const, true],
])('earlier order of %s, %j: the user is asked first: %s', async (_, purchase, isAsked) => {
  const ask = jest.spyOn(dialogs, 'ask').mockReset().mockResolvedValue(false)
  const earlier = { docNo: 'D0', amount: 39 }
  const data = { oldOrderInfo: earlier, courseOrderInfo: earlier }
  await buy(purchase, { failure: { code: 98, data } }).catch(() => {})
  expect(ask).toHaveBeenCalledTimes(isAsked ? 1 : 0)
})
