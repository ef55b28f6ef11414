/*
 * Checks the meeting services without a server. Most tests run an action through `carryOut` and
 * look at what was sent or at the result. The last group calls the action's `promise` with its own
 * stub, because there the write and the read that follows must end differently.
 */
import { carryOut } from '../testing'
import { getHotelpay, getHotelWxPayInfo } from './hotels'
import { getMeetList } from './lists'
import { getMeetPhotoList } from './photos'
import { submitQuestionnaire } from './questionnaires'
import { checkWhiteUser, joinMeet, leaveMeet } from './registration'

const photos = {
  orderBy: '1',
  imageTag: '全部',
  imageUrl: '',
  liveId: '1',
  pageIndex: 1,
  pageSize: 30,
}
/**
 * The answer named `meetId` collides with the meeting's id on purpose: the body must carry "1",
 * while "第一天" survives inside `formData`.
 */
const answers = { meetId: '第一天', mood: '好' }

test.each([
  [getMeetList({}), '/meetInfo/meetInfos', { pageIndex: 1, pageSize: 3 }],
  [getMeetList({ pageSize: 10 }), '/meetInfo/meetInfos', { pageIndex: 1, pageSize: 10 }],
  [getMeetPhotoList(photos), '/live/queryLiveImage', photos],
  [getMeetPhotoList(photos, true), '/live/getImageInfoDetailOfFace', photos],
  [
    submitQuestionnaire('1', 0, 'f', answers),
    '/question/submitQuestionnaire',
    { meetId: '1', formId: 'f', isSub: 0, mood: '好', formData: JSON.stringify(answers) },
  ],
])('request %# is sent to its address with its fields', async (action, path, data) => {
  const { sent } = await carryOut(action, {})
  expect(sent).toEqual([['POST', path, { data }]])
})

test('a room that was booked before can still be paid for', async () => {
  const booking = getHotelpay({
    meetId: '1',
    hotelId: '2',
    hotelName: '和平饭店',
    userName: '王芳',
    cellPhone: '138',
    roomType: 'S',
    inDate: '2026-05-11',
    outDate: '2026-05-12',
    withOthers: 'N',
  })
  // The refusal carries the earlier order, and the action must resolve with it instead of
  // rejecting.
  const failure = { code: 98, data: { oldOrderInfo: { docNo: 'D1' } } }
  expect(await carryOut(booking, { failure })).toMatchObject({ result: { docNo: 'D1' } })
})

// The empty string matters here: `??` would let it through and leave the address without a payer.
test.each([
  [undefined, 'APP'],
  ['', 'APP'],
  ['wx', 'wx'],
])('with the openid %j, the address to pay for a hotel ends with "%s"', async (openid, payer) => {
  const { sent } = await carryOut(getHotelWxPayInfo('D1', openid), {})
  expect(sent[0]?.[1]).toBe(`/meetHotel/pay/D1/${payer}`)
})

// Records count as an invitation if they have content, so `{ id: '1' }` passes and `{}` doesn't.
// Other replies are compared as text, which is why both `true` and `1` pass.
test.each([
  [true, true],
  ['Y', true],
  [1, true],
  [{ id: '1' }, true],
  [false, false],
  [undefined, false],
  ['N', false],
  [{}, false],
])(
  'with the response %j the user is invited to an exclusive meeting: %s',
  async (reply, invited) => {
    expect(await carryOut(checkWhiteUser('1'), { reply })).toMatchObject({ result: invited })
  },
)

test.each([
  [joinMeet, 'JOIN_OK', true],
  [joinMeet, 'JOIN_NOT', false],
  [leaveMeet, 'JOIN_NOT', true],
  [leaveMeet, 'JOIN_OK', false],
] as const)(
  'if the response to %p is lost, the status %s shows whether it succeeded',
  async (change, joinStatus, worked) => {
    // The post fails without a `code`, as when no response arrives. The get then supplies the
    // status from which the action works out whether the change took place.
    const api = {
      post: () => Promise.reject({ msg: '网络有误' }),
      get: async () => ({ joinStatus }),
    }
    const outcome = change('1').promise(api as never, {} as never)
    // Turns resolving and rejecting into true and false, so one expectation covers both outcomes.
    const hasWorked = outcome.then(
      () => true,
      () => false,
    )
    expect(await hasWorked).toBe(worked)
  },
)
