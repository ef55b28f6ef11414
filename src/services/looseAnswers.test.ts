/*
 * Runs requests from many services against replies that are empty or loosely typed, and checks
 * what callers receive. The first table holds empty replies that count as valid answers, the
 * second one values that arrive with the wrong type, and the last one empty replies that must
 * become failures. A service that stops normalising its reply shows up here as a failing row.
 */
import { isGone, isUnanswered } from '@/api/failure'
import { getUnUsePackageCount } from './activity'
import { getBranchTestCount } from './analysis'
import { getCourseInfo, getCourses } from './course/lessons'
import { courseDuration } from './course/reports'
import { updateQuestionBuyInfo } from './exam/banks'
import { getAllExamResult } from './exam/results'
import { getLiveInfo } from './live/webcasts'
import { getMeetDetailList, getMeetInfo } from './meet/meeting'
import { checkLogin, getMeetDynamicForm, SIGNED_OUT } from './meet/registration'
import * as anyOrders from './order/orders'
import * as careOrders from './plus/orders'
import { getRotationList, queryDetail } from './rotation'
import { carryOut } from './testing'
import { getInvoicesList } from './user'

// The tables call `getLiveInfo` while they are being built, so `randomUUID` has to work before the
// first test runs.
jest.mock('@/platform/uuid', () => jest.requireActual('node:crypto'))

const page = { pageIndex: 1, pageSize: 10 }

test.each([
  ['the check of a valid login', checkLogin(), undefined, 0],
  ['the check without a login', checkLogin(), '89', SIGNED_OUT],
  ['the form of a meeting that has none', getMeetDynamicForm('1'), undefined, {}],
  ['a question bank that the user has not bought', updateQuestionBuyInfo('1'), undefined, {}],
  ['the exam results of a year without exams', getAllExamResult({ id: '1' }), undefined, undefined],
  ['a search for users without a result', courseDuration({}), {}, { list: [] }],
  [
    'the papers of a department without any',
    getBranchTestCount(),
    [{ label: '儿科' }],
    [{ subList: [] }],
  ],
])('a missing list, record or login is no failure: %s', async (_, request, reply, result) => {
  const outcome = await carryOut(request, { reply })
  // Compares only the fields named in `result`, so a row can leave out the rest. Arrays still have
  // to match in length.
  expect(outcome).toMatchObject({ result })
})

/**
 * With a `videoDuration` of "18" added, the learned "9" gives 9 / 18, the 50 percent expected of
 * the lesson list.
 */
const lesson = { courseContentType: '2', hasStudyStatus: '2', learnedDuration: '9' }
const order = { docNo: 'D1', payStatus: '1', verifyStatus: '3' }
/**
 * The same order after reading: both states become numbers, while `docNo` stays a string. In the
 * row for order lists, the `undefined` entry before the order has to be dropped, or the lengths
 * would differ.
 */
const readOrder = { docNo: 'D1', payStatus: 1, verifyStatus: 3 }

test.each([
  ['the number of courses to choose', getUnUsePackageCount(), '0', 0],
  ['the type of a meeting', getMeetInfo('1'), { meetType: 2 }, { meetType: '2' }],
  ['the positions in a menu', getMeetDetailList('1'), [{ showNo: '1' }], [{ showNo: 1 }]],
  [
    'lessons',
    getCourses('1'),
    [{ ...lesson, videoDuration: '18' }],
    [{ isVideo: true, percent: 50 }],
  ],
  ['a lesson', getCourseInfo({ id: '1' }), lesson, { hasStudyStatus: 2, learnedDuration: 9 }],
  [
    'a webcast',
    getLiveInfo('1'),
    { liveInfoModel: { needSign: '2' } },
    { liveInfoModel: { needSign: 2 } },
  ],
  [
    'orders',
    anyOrders.getOrderList({ ...page, orderType: 'meetOrder' }),
    [undefined, order],
    { list: [readOrder] },
  ],
  ['a rotation', getRotationList({}), [{ isApply: '0' }, {}], [{ isApply: false }, {}]],
  ['an order', anyOrders.getOrderDetail('D1'), { orderInfo: order }, { orderInfo: readOrder }],
  [
    'an order of another kind',
    anyOrders.getOrderNewDetail('activeOrder', 'D1'),
    order,
    { status: 1 },
  ],
  [
    'invoices',
    getInvoicesList({ ...page, invoiceStatus: '' }),
    { list: [{ invoiceStatus: '1' }], count: '1' },
    { list: [{ invoiceStatus: 1 }] },
  ],
])(
  'numbers may arrive as strings, and strings as numbers: %s',
  async (_, request, reply, result) => {
    const outcome = await carryOut(request, { reply })
    expect(outcome).toMatchObject({ result })
  },
)

// Unlike in the first table, nothing can stand in for these records, so an `undefined` reply has
// to reject.
test.each([
  ['a meeting', getMeetInfo('1')],
  ['a visit', careOrders.getOrderDetail('1')],
  ['an order', anyOrders.getOrderDetail('1')],
  ['a lesson', getCourseInfo({ id: '1' })],
  ['a rotation', queryDetail('1')],
])('an empty response in place of %s means that it no longer exists', async (_, request) => {
  const { error } = (await carryOut(request, { reply: undefined })) as { error?: unknown }
  expect(isGone(error)).toBe(true)
  // A reply did arrive, though an empty one. The two kinds must stay apart because code such as
  // `joinMeet` reads the meeting again after an unanswered request.
  expect(isUnanswered(error)).toBe(false)
})
