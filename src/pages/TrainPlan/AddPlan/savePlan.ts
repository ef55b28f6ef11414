import { findUser, getIsManager } from '@/services/auth'
import {
  addHospitalPlan,
  editHospitalPlan,
  getAllDepartSubset,
  getHospitalPlanList,
  type HospitalPlan,
  readPlanRange,
} from '@/services/plan/plans'
import type { Thunk } from '@/services/request'
import { readPeriod } from '../planPeriods'

/**
 * Stores what the form holds, over the plan as it was loaded, or as a new one. `mayBeStored`: an
 * earlier attempt may have made it already.
 */
export const savePlan =
  (
    values: Partial<HospitalPlan>,
    stored: HospitalPlan | undefined,
    mayBeStored: boolean,
  ): Thunk<Promise<void>> =>
  async (dispatch) => {
    const { planYear = '', planType = '', planRange = '' } = values
    const { hospitalId } = await dispatch(findUser())
    const plan = {
      ...values,
      planName: values.planName ?? '',
      hospitalId,
      ...readPeriod(planType, planYear),
      // What she hasn't touched goes back letter for letter.
      planRange: planRange === stored?.planRange ? planRange : await dispatch(aim(planRange)),
    }
    if (stored) await dispatch(editHospitalPlan({ ...plan, id: stored.id }))
    else if (!mayBeStored || !(await dispatch(isThere(plan)))) await dispatch(addHospitalPlan(plan))
  }

const isThere =
  (plan: Omit<HospitalPlan, 'id'>): Thunk<Promise<boolean>> =>
  async (dispatch) => {
    const { hospitalId = '', planYear = '' } = plan
    const year = { hospitalId, planYear, isFinish: 'N', roleDepartment: '' }
    const { list } = await dispatch(getHospitalPlanList({ ...year, pageIndex: 1, pageSize: 100 }))
    const fields = ['planName', 'planType', 'planTime', 'planInfo'] as const
    return list.some((one) => fields.every((field) => one[field] === plan[field]))
  }

/** All departments are those that she manages: they are named, for the server knows no "all". */
const aim =
  (planRange: string): Thunk<Promise<string>> =>
  async (dispatch) => {
    const range = readPlanRange(planRange)
    if (range.range !== '科室' || range.departId) return planRange
    const { branch = '' } = await dispatch(findUser())
    const { roleType = '' } = await dispatch(getIsManager())
    const departments = await dispatch(getAllDepartSubset(roleType.includes('H') ? 0 : branch))
    return JSON.stringify({
      ...range,
      departId: [branch, ...departments.map(({ value }) => value)].join(),
      departlabel: departments.map(({ label }) => label),
    })
  }
