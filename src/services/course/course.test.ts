/*
 * Checks the course requests from the outside. A test hands `carryOut` an action with a prepared
 * reply or failure, then looks at the outcome, the state afterwards or what was sent. The tables
 * cover the price and end date of a course, the progress of a lesson and a refused order; single
 * tests cover the course types and the payment path.
 */
import { carryOut } from '../testing'
import { course } from '.'
import { getCourses, getMainCourseLiveDetail } from './lessons'
import { queryCourseTypes } from './lists'
import { getCourseOrderInfo, getCourseWxPayInfo } from './purchase'

/**
 * Serves a paid and a free course: both get the end date from it, but only the paid one gets a
 * price and a discount.
 */
const discount = { discountMoney: 59.9, endDate: '2024-05-01 18:30:00' }

test.each([
  [
    'a discount that ends during the day',
    { isFree: 'N', coursePrice: 99.9, newCourseDiscountModel: discount },
    { afterDiscountPrice: 59.9, discountNum: '40', range: '5月1日18:30' },
  ],
  [
    'a discount that ends at midnight',
    { isFree: 'N', coursePrice: '10', newCourseDiscountModel: { endDate: '2024-05-01 00:00:00' } },
    { afterDiscountPrice: '10', discountNum: '0', range: '5月1日' },
  ],
  [
    'prices that are strings',
    { isFree: 'N', coursePrice: '99.90', newCourseDiscountModel: { discountMoney: '59.9' } },
    { afterDiscountPrice: '59.9', discountNum: '40' },
  ],
  ['no discount', { isFree: 'N', coursePrice: 10 }, { afterDiscountPrice: 10, discountNum: '0' }],
  ['an empty price', { isFree: 'N', coursePrice: '' }, { afterDiscountPrice: undefined }],
  [
    'nothing to pay',
    { isFree: 'Y', subscribeStatus: 'Y', newCourseDiscountModel: discount },
    { isSubscribe: true, range: '5月1日18:30' },
  ],
])('a course with %s', async (_, reply, derived) => {
  const outcome = await carryOut(getMainCourseLiveDetail('c1'), { reply })
  // `derived` comes last so that a case can override the false of `isSubscribe`, as the free
  // course with status "Y" does.
  expect(outcome).toMatchObject({ result: { ...reply, isSubscribe: false, ...derived } })
})

test.each([
  ['finished', { hasStudyStatus: 1 }, 100],
  ['a started video', { hasStudyStatus: 2, learnedDuration: 119, videoDuration: 180 }, 66],
  ['a video of unknown length', { hasStudyStatus: 2, learnedDuration: 119, videoDuration: 0 }, 0],
  [
    'a started document',
    { hasStudyStatus: 2, courseContentType: 1, learnedDuration: 1, videoDuration: 1 },
    0,
  ],
  ['new', {}, 0],
])('the progress of a lesson that is %s', async (_, lesson, percent) => {
  // The lesson under test stands second, which shows that `num` counts positions from 1.
  // `...lesson` comes last so that a case can replace the content type, as the document does.
  const reply = [{ courseName: '绪论' }, { courseName: '输液', courseContentType: 2, ...lesson }]
  const outcome = await carryOut(getCourses('c1'), { reply })
  expect(outcome).toMatchObject({ result: [{}, { title: '输液', num: 2, percent }] })
})

test('the course types begin with "全部课程", even if there are no others', async () => {
  const { after } = await carryOut(queryCourseTypes(), { reply: undefined }, course)
  expect(after?.courseTypes).toEqual([{ label: '全部课程', value: '' }])
})

/**
 * The key has to match the one that `getCourseOrderInfo` passes to `existingOrder`, or the unpaid
 * order isn't found.
 */
const earlier = { courseOrderInfo: { docNo: 'D1' } }

test.each([
  ['returns the unpaid order', { code: 98, data: earlier }, { result: { docNo: 'D1' } }],
  ['fails if the response has no unpaid order', { code: 98 }, { error: { code: 98 } }],
  ['fails with another code', { code: 1, data: earlier }, { error: { code: 1, data: earlier } }],
])('if the server refuses a course order, the request %s', async (_, failure, outcome) => {
  const order = { courseFid: 'c1', payWay: 'tenPay', environment: 'APP_PAY' } as const
  expect(await carryOut(getCourseOrderInfo(order), { failure })).toMatchObject(outcome)
})

test('an order without an openid is paid in the app', async () => {
  // The empty string is the point here: with `??` in place of `||` it would stay, and the path
  // would end without "APP".
  const { sent } = await carryOut(getCourseWxPayInfo('D1', ''), {})
  expect(sent).toEqual([['GET', '/new/course/order/pay/D1/APP']])
})
