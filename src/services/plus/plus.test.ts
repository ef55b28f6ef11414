/*
 * Checks the `plus` slice and the requests around it. The first tests run one action through
 * `carryOut` with a prepared reply, and look at the state afterwards, the request that was sent or
 * the result. The tests of a visit need several requests that affect each other, so they use a
 * small server of their own, which remembers the order between calls.
 */
import type { ApiClient } from '@/api/client'
import type { Dispatch, RequestAction, RequestContext, Thunk } from '../request'
import { carryOut } from '../testing'
import { plus } from '.'
import { getServiceColumnList, updateNurseInfo } from './certification'
import { getBadgeCount, getNurseOrder } from './counts'
import {
  changeCareOrder,
  completeOrder,
  createCareServiceOrder,
  pmhVerify,
  rejectOrder,
  updateOrderDetail,
} from './orders'
import { getDepositPayStatus } from './promotion'
import type { CareOrder } from './types'

/**
 * The counts that belong on the badge: 1 + 2 + 3 + 4 + 5 = 15. The values of 100 added below would
 * show at once if another status were counted.
 */
const waiting = { WAIT: 1, CONFIRM: 2, ARRIVE: 3, evaluate: 4, notification: 5 }

test.each([
  [
    'the sum of what waits for the nurse',
    { ...waiting, CANCEL: 100, COMPLETE: 100, REJECT: 100 },
    15,
  ],
  ['nothing while a count is missing', { ...waiting, notification: undefined }, 0],
  ['nothing without any count', undefined, 0],
])('the badge shows %s', async (_, statusCounts, totalCounts) => {
  const { after } = await carryOut(getBadgeCount(), { reply: { statusCounts } }, plus)
  // Without counts in the reply, the slice must hold an empty object and not undefined.
  expect(after).toMatchObject({ statusCounts: statusCounts ?? {}, totalCounts })
})

test.each([
  [
    'the score of the nurse as a number',
    getNurseOrder(),
    { score: '4.8', orderCount: '12' },
    { summary: { score: 4.8, orderCount: 12 } },
  ],
  [
    'services as picker options',
    getServiceColumnList(),
    { list: [{ columnName: '伤口护理', iconUrl: '/wound.png' }] },
    { skillOptions: [{ label: '伤口护理', value: '伤口护理', icon: '/wound.png' }] },
  ],
])('the slice keeps %s', async (_, action, reply, kept) => {
  expect((await carryOut(action, { reply }, plus)).after).toMatchObject(kept)
})

test('changing one field of the nurse keeps the others', () => {
  // An undefined state makes the reducer start from its initial state, where `info` is empty.
  const before = plus(undefined, updateNurseInfo({ userName: '王芳', workConfig: '{}' }))
  // The text of `workConfig` is replaced as a whole; the merge doesn't look inside the JSON.
  const after = plus(before, updateNurseInfo({ workConfig: '{"address":"苏州"}' }))
  expect(after.info).toEqual({ userName: '王芳', workConfig: '{"address":"苏州"}' })
})

test.each([
  [
    'an assessment as JSON text, and each answer as a field',
    pmhVerify('7', { verifyStatus: 'Y', id: 'an answer' }),
    { id: '7', verifyStatus: 'Y', pmhAssessmentReport: '{"verifyStatus":"Y","id":"an answer"}' },
  ],
  [
    'a nursing record without a rating',
    updateOrderDetail('7', { nurseRecord: { pulse: 72 } }),
    { id: '7', nurseRecord: '{"pulse":72}' },
  ],
  [
    'an extra fee with its vouchers',
    createCareServiceOrder({
      relatedOrderDocNo: 'N7',
      userId: '3',
      fee: '50',
      voucherImg: [{ url: '/a.png' }],
    }),
    { relatedOrderDocNo: 'N7', userId: '3', fee: '50', voucherImg: '[{"url":"/a.png"}]' },
  ],
  [
    'an extra fee without vouchers',
    createCareServiceOrder({ relatedOrderDocNo: 'N7', userId: '3' }),
    { relatedOrderDocNo: 'N7', userId: '3', voucherImg: '' },
  ],
])('sends %s', async (_, action, data) => {
  const { sent } = await carryOut(action, {})
  // `toEqual` treats a property that is undefined like a missing one, so the nursing record passes
  // although its data has `rating` and `serviceResult` set to undefined.
  expect(sent).toEqual([['POST', expect.any(String), { data }]])
})

test.each([
  ['an object', { payStatus: 2 }, { payStatus: 2 }],
  ['JSON text', '{"payStatus":2}', { payStatus: 2 }],
  ['invalid JSON', '{"payStatus":', {}],
])('the status of the deposit may arrive as %s', async (_, reply, status) => {
  // The text cut off after the colon can't be parsed and must give {} instead of a rejection.
  expect(await carryOut(getDepositPayStatus(), { reply })).toMatchObject({ result: status })
})

describe('a visit', () => {
  /** A server with one order, which each request changes. `isLost`: its responses get lost. */
  function serverWith(order: CareOrder, { isLost = false, refusal = '' } = {}) {
    const sent: unknown[] = []
    const api = {
      get: async () => order,
      post: async (_: string, { data }: { data: CareOrder }) => {
        // Refuses before anything is recorded or changed, so a reload shows the old status.
        if (refusal) throw { code: 1, msg: refusal }
        sent.push(data)
        // Changes the very object that `get` returns, so a later reload sees the new status.
        Object.assign(order, data)
        // Thrown after the change on purpose: the order has changed, but the caller sees a
        // failure.
        if (isLost) throw { msg: '网络有误' }
      },
    } as unknown as ApiClient
    // Stands in for the store without any reducer: a thunk is called with this same `dispatch`, so
    // nested dispatches work, and a request action runs against `api`.
    const dispatch = ((action: RequestAction<unknown> | Thunk<unknown>) =>
      typeof action === 'function'
        ? action(dispatch, () => ({}) as never)
        : action.promise(api, {} as RequestContext)) as Dispatch
    return { dispatch, sent }
  }
  const completion = { id: '7', serviceStatus: 'COMPLETE', serviceResult: undefined }

  test.each<[string, CareOrder, unknown[]]>([
    ['in progress is completed', { serviceStatus: 'ARRIVE' }, [completion]],
    ['that was cancelled stays cancelled', { serviceStatus: 'CANCEL' }, []],
    ['that is completed is not completed again', { serviceStatus: 'COMPLETE' }, []],
  ])('%s', async (_, order, expected) => {
    const { dispatch, sent } = serverWith(order)
    await dispatch(completeOrder('7'))
    // An empty list proves that an ended order gets no request that changes it.
    expect(sent).toEqual(expected)
  })

  test('counts as changed if only the response was lost, but not if the server refused', async () => {
    // The action only describes the change and sends nothing until it is dispatched, so both
    // servers can use it.
    const change = changeCareOrder('7', rejectOrder('7', '发热'), { serviceStatus: 'REJECT' })
    // Needs no `expect`: the reloaded order has the status REJECT, so the promise resolves, and a
    // rejection would fail the test.
    await serverWith({ serviceStatus: 'ARRIVE' }, { isLost: true }).dispatch(change)
    const refused = serverWith({ serviceStatus: 'ARRIVE' }, { refusal: '不能拒绝' })
    // Here the reloaded order is still ARRIVE, so the server's own failure must arrive unaltered.
    await expect(refused.dispatch(change)).rejects.toEqual({ code: 1, msg: '不能拒绝' })
  })
})
