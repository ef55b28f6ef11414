/*
 * Checks how the `plan` reducer turns a plan from the server into the plan's detail and the two
 * range filters, and how it stores departments. Each test gives `carryOut` a request, the reply to
 * it and, where it matters, an earlier state, then compares the state that comes out.
 */
import {
  getAllDepartSubset,
  getHospitalPlanDetail,
  plan,
  updateDepartmentRangeFilter,
  updateMemberRangeFilter,
} from './plan'
import { carryOut } from './testing'

const everybody = { title: ['全部'], level: ['全部'], education: ['全部'], formal: ['全部'] }
const everywhere = { depart: ['全部'] }

// The last case sends the bare word 全院, which isn't JSON: no range can be read, so `planRange`
// ends up undefined and both filters return to 全部.
test.each([
  [{ range: '人员', title: ['高级'] }, '人员', { title: ['高级'] }, everywhere],
  [{ range: '科室', depart: ['3'] }, '科室', everybody, { depart: ['3'] }],
  ['全院', undefined, everybody, everywhere],
])('a plan for %j fills the filters', async (text, planRange, members, departments) => {
  const reply = {
    id: '1',
    planType: '{"type":"季度护理培训","stage":"第二季度"}',
    planRange: typeof text === 'string' ? text : JSON.stringify(text),
    finishFiles: '/files/report.PDF',
  }
  const earlier = [updateMemberRangeFilter({ level: ['N2'] }), updateDepartmentRangeFilter({})]
  const before = earlier.reduce(plan, undefined)
  const { asked, after } = await carryOut(getHospitalPlanDetail('1'), { reply }, plan, before)
  expect(asked).toMatchObject({ planDetail: {}, memberRangeFilter: {}, departmentRangeFilter: {} })
  expect(after).toEqual({
    planDetail: {
      ...reply,
      planType: { type: '季度护理培训', stage: '第二季度' },
      planRange,
      fileSuffix: 'PDF',
    },
    memberRangeFilter: members,
    departmentRangeFilter: departments,
    departmentList: {},
  })
})

test('the departments of each level stay apart', async () => {
  const wards = [{ value: '3', label: '内科' }]
  const rooms = [{ value: '31', label: '心内科' }]
  const first = await carryOut(getAllDepartSubset(0), { reply: wards }, plan)
  // Starts from the state that the first load left, so a reducer that replaced the whole
  // `departmentList` would lose key 0.
  const second = await carryOut(getAllDepartSubset('3'), { reply: rooms }, plan, first.after)
  expect(second.after?.departmentList).toEqual({ 0: wards, 3: rooms })
})
