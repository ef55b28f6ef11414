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

jest.mock('@/platform/uuid', () => jest.requireActual('node:crypto'))

const page = { pageIndex: 1, pageSize: 10 }

test.each([
  ['a login of which nothing is said', checkLogin(), undefined, 0],
  ['no login', checkLogin(), '89', SIGNED_OUT],
  ['a meeting without a form', getMeetDynamicForm('1'), undefined, {}],
  ['a bank that is not hers', updateQuestionBuyInfo('1'), undefined, {}],
  ['a year without results', getAllExamResult({ id: '1' }), undefined, undefined],
  ['nobody found', courseDuration({}), {}, { list: [] }],
  ['a department without papers', getBranchTestCount(), [{ label: '儿科' }], [{ subList: [] }]],
])('nothing for %s', async (_, request, reply, result) => {
  const outcome = await carryOut(request, { reply })
  expect(outcome).toMatchObject({ result })
})

const lesson = { courseContentType: '2', hasStudyStatus: '2', learnedDuration: '9' }
const order = { docNo: 'D1', payStatus: '1', verifyStatus: '3' }
const readOrder = { docNo: 'D1', payStatus: 1, verifyStatus: 3 }

test.each([
  ['credits', getUnUsePackageCount(), '0', 0],
  ['the type of a meeting', getMeetInfo('1'), { meetType: 2 }, { meetType: '2' }],
  ['the places of a menu', getMeetDetailList('1'), [{ showNo: '1' }], [{ showNo: 1 }]],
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
  ['one of another kind', anyOrders.getOrderNewDetail('activeOrder', 'D1'), order, { status: 1 }],
  [
    'invoices',
    getInvoicesList({ ...page, invoiceStatus: '' }),
    { list: [{ invoiceStatus: '1' }], count: '1' },
    { list: [{ invoiceStatus: 1 }] },
  ],
])('numbers as texts, and texts as numbers: %s', async (_, request, reply, result) => {
  const outcome = await carryOut(request, { reply })
  expect(outcome).toMatchObject({ result })
})

test.each([
  ['a meeting', getMeetInfo('1')],
  ['a visit', careOrders.getOrderDetail('1')],
  ['an order', anyOrders.getOrderDetail('1')],
  ['a lesson', getCourseInfo({ id: '1' })],
  ['a rotation', queryDetail('1')],
])('nothing in the place of %s says that it is gone', async (_, request) => {
  const { error } = (await carryOut(request, { reply: undefined })) as { error?: unknown }
  expect(isGone(error)).toBe(true)
  expect(isUnanswered(error)).toBe(false)
})
