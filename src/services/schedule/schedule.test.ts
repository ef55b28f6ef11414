/*
 * Checks how replies of the scheduling requests are converted and what they leave in the
 * `schedule` slice. Most tests pass a request and a prepared answer, either a `reply` or a
 * `failure`, to `carryOut`, then look at the state `after`, the `result` for the caller or the
 * calls `sent`. Where the order of requests matters, the state after one is handed to the next.
 */
import { carryOut } from '../testing'
import { schedule } from '.'
import { getApprovalList, getOverTimeInfo } from './applications'
import {
  getDepartmentUserList,
  getIsScheduleAdmin,
  getSetDetail,
  updateScheduleRuleList,
  updateSetDetail,
} from './department'
import {
  deleteWorkGroupList,
  getWorkBigGroupList,
  getWorkGroupList,
  getWorkTypeList,
} from './shifts'
import { getHolidayList, getMonthlyHoursReport } from './statistics'
import { getScheduleList, weekRows } from './weeks'

/**
 * An undefined state makes the reducer return its initial state, since it has no case for this
 * action type.
 */
const initial = schedule(undefined, { type: 'none' })
const page = { pageIndex: 1, pageSize: 9999 }

// Only a reply of exactly true confirms the role. A failure says nothing about it, so the earlier
// value must survive a network error.
test.each([
  [{ reply: true }, true],
  [{ reply: 'N' }, false],
  [{ reply: {} }, false],
  [{ failure: { msg: '网络有误' } }, true],
])('an administrator remains one after the response %j: %s', async (answer, isAdmin) => {
  // The role starts as true, not undefined, so that the failure row can show that it is kept.
  const before = { ...initial, isAdmin: true }
  const { after } = await carryOut(getIsScheduleAdmin(), answer, schedule, before)
  expect(after?.isAdmin).toBe(isAdmin)
})

/**
 * An `endAlternate` of 1 puts the end on the following day, which the text marks with "次日".
 */
const range = (start: string, end: string, endAlternate = 0) => ({
  start,
  end,
  startAlternate: 0,
  endAlternate,
})

// Hours are shown with at most one decimal: 7.25 becomes 7.3, while 12 stays 12. Several ranges
// are joined with a space. In the last row JSON.stringify(undefined) gives undefined, so the shift
// has no `time` at all and shows "-".
test.each([
  [{ duration: 12, timeRange: [range('20:00', '08:00', 1)] }, '12小时', '20:00-次日08:00'],
  [
    { duration: 7.25, timeRange: [range('08:00', '12:00'), range('14:00', '17:15')] },
    '7.3小时',
    '08:00-12:00 14:00-17:15',
  ],
  [undefined, '-小时', ''],
])('a shift of %j shows its hours', async (time, timeStr, rangeStr) => {
  const types = [{ id: 1, name: '班', time: JSON.stringify(time) }]
  const reply = { list: [{ id: 1, name: '组', types }] }
  const { after } = await carryOut(getWorkBigGroupList(page), { reply }, schedule)
  expect(after?.groups[0]?.items).toMatchObject([{ id: 1, name: '班', timeStr, rangeStr }])
})

test('the list of groups begins with the group in use', async () => {
  // The ids are the indexes 0, 1 and 2, and only 1 is enabled. It moves to the front, while 0 and
  // 2 keep their order.
  const list = ['N', 'Y', 'N'].map((isEnable, id) => ({ id, name: `${id}`, isEnable }))
  const { after } = await carryOut(getWorkBigGroupList(page), { reply: { list } }, schedule)
  expect(after?.groups.map(({ id }) => id)).toEqual([1, 0, 2])
})

describe('combinations', () => {
  const night = { id: 2, name: '夜班' }
  const types = { reply: { list: [night] } }
  // The first combination names the unknown type 9, which is dropped, and the type 2 twice, which
  // stays twice because a combination may repeat a shift. The text "2,2" isn't a JSON list, so the
  // second combination ends up without types.
  const combinations = {
    reply: {
      list: [
        { id: 1, typeIds: '[9,2,2]' },
        { id: 2, typeIds: '2,2' },
      ],
    },
  }

  test('contain their shift types, whichever list arrives first', async () => {
    const typesFirst = await carryOut(getWorkTypeList(), types, schedule)
    const combined = await carryOut(getWorkGroupList(), combinations, schedule, typesFirst.after)
    // Here the combinations are stored while no shift types are known; the types that follow must
    // fill them in.
    const alone = await carryOut(getWorkGroupList(), combinations, schedule)
    const typesLast = await carryOut(getWorkTypeList(), types, schedule, alone.after)
    for (const { after } of [combined, typesLast]) {
      expect(after?.workGroupList?.map((combination) => combination.types)).toEqual([
        [night, night],
        [],
      ])
    }
  })

  test('disappear only after the server has deleted them', async () => {
    const { after } = await carryOut(getWorkGroupList(), combinations, schedule)
    // After a refusal the whole state must equal the earlier one, so the row may not vanish while
    // the request is under way and stay away.
    const refused = await carryOut(deleteWorkGroupList(1), { failure: {} }, schedule, after)
    expect(refused.after).toEqual(after)
    // The answer has no content: the id to remove comes from the request's extras.
    const deleted = await carryOut(deleteWorkGroupList(1), {}, schedule, after)
    expect(deleted.after?.workGroupList).toMatchObject([{ id: 2 }])
  })
})

test('new settings are stored only after the server has accepted them', async () => {
  const settings = { mode: '0', firstDayOfCycle: '周三' }
  const refused = await carryOut(updateSetDetail(settings), { failure: {} }, schedule)
  expect(refused.after).toEqual(initial)
  const { after } = await carryOut(updateSetDetail(settings), {}, schedule)
  expect(after?.scheduleSetDetail).toEqual(settings)
})

// The reply may be missing altogether. The count must still become 0, because undefined means that
// the list hasn't loaded.
test('an empty address book has the count 0', async () => {
  const { after } = await carryOut(getDepartmentUserList({}), { reply: undefined }, schedule)
  expect(after?.departmentUsersInfo).toEqual({ list: [], count: 0, branchName: '' })
})

test('the user ids in the address book are strings, as in a schedule', async () => {
  // No reducer is passed, as only the result that the caller receives matters here.
  const answer = await carryOut(getDepartmentUserList({}), { reply: [{ userId: 7 }] })
  expect(answer).toMatchObject({ result: [{ userId: '7' }] })
})

test.each([
  [undefined, '/nurseScheduling/rule/insert'],
  [5, '/nurseScheduling/rule/update'],
])('a rule with the id %s is sent to %s', async (id, path) => {
  const { sent } = await carryOut(updateScheduleRuleList({ id, ruleCode: 'CYCLE', data: '[]' }), {})
  // The second element of a recorded call is its path.
  expect(sent[0]?.[1]).toBe(path)
})

// The number 7 in the text becomes "7", and text that breaks off gives no rows instead of an
// error.
test('the rows of a week may arrive as JSON text or as a list', () => {
  const rows = [{ userId: '7', userName: '王芳' }]
  expect(weekRows({ details: '[{"userId":7,"userName":"王芳"}]' })).toEqual(rows)
  expect(weekRows({ details: rows })).toEqual(rows)
  expect(weekRows({ details: '[{' })).toEqual([])
})

const june = { rangeStartDate: '2024/06/01', rangeEndDate: '2024/06/30' }

// Each row holds a title, the request, the raw reply and the part of the result to check. Numbers
// sent as text become numbers, except `mode` in the settings, which becomes text: 0 turns into
// "0".
test.each([
  ['overtime', getOverTimeInfo({ id: 1 }), { type: '0' }, { type: 0 }],
  [
    'overtime in the list of applications',
    getApprovalList({ ...page, approvalStatus: 'N' }),
    { list: [{ dataType: 'overtime', type: '0' }] },
    { list: [{ type: 0 }] },
  ],
  [
    'a day of rest without a name',
    getScheduleList({ queryStartDate: '', queryEndDate: '' }),
    { '2024/06/10': [{ mode: '1' }] },
    { '2024/06/10': [{ mode: 1, name: '' }] },
  ],
  [
    'settings',
    getSetDetail(),
    { dailyWorkingHour: '8', mode: 0 },
    { dailyWorkingHour: 8, mode: '0' },
  ],
  [
    'a report',
    getMonthlyHoursReport(june),
    [{ requiredHours: '166.64' }],
    [{ requiredHours: 166.64 }],
  ],
  ['a nurse who has taken no leave', getHolidayList(june), [{ userId: '7' }], [{ typeList: [] }]],
])(
  'values that the server may leave out, or send in another format: %s',
  async (_, request, reply, result) => {
    // toMatchObject ignores additional fields, so a row lists only the converted ones.
    expect(await carryOut(request, { reply })).toMatchObject({ result })
  },
)
