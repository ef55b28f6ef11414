import { addOnce, matches } from '@/services/addOnce'
import { findUser, getIsManager } from '@/services/auth/account'
import type { PageQuery } from '@/services/page'
import {
  addHospitalPlan,
  editHospitalPlan,
  getAllDepartSubset,
  getHospitalPlanList,
  type HospitalPlan,
  readPlanRange,
} from '@/services/plan/plans'
import type { Thunk } from '@/services/request'
import { pick } from '@/utils/pick'
import { readPeriod } from '../planPeriods'

/**
 * Stores what the form holds, over the plan as it was loaded, or as a new one, which an earlier attempt
 * may have made already.
 */
export const savePlan =
  (
    values: Partial<HospitalPlan>,
    stored: HospitalPlan | undefined,
    mayHaveArrived: object | undefined,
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
    if (stored) return void (await dispatch(editHospitalPlan({ ...plan, id: stored.id })))

    const year = { hospitalId: hospitalId ?? '', planYear, isFinish: 'N', roleDepartment: '' }
    const list = (query: PageQuery) => getHospitalPlanList({ ...query, ...year })
    const isSame = matches(pick(plan, ['planName', 'planType', 'planTime', 'planInfo']))
    await dispatch(addOnce(addHospitalPlan(plan), { mayHaveArrived, list, isSame }))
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
