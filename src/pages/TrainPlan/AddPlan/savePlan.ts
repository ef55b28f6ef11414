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
import { toStoredPeriod } from '../planPeriods'

/**
 * Changes the `stored` plan, or creates a new one if there is none. `mayHaveArrived` is set if an earlier
 * attempt may have created it already.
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
      ...toStoredPeriod(planType, planYear),
      // An unchanged range is sent exactly as it was stored.
      planRange: planRange === stored?.planRange ? planRange : await dispatch(fullRange(planRange)),
    }
    if (stored) return void (await dispatch(editHospitalPlan({ ...plan, id: stored.id })))

    const year = { hospitalId: hospitalId ?? '', planYear, isFinish: 'N', roleDepartment: '' }
    const list = (query: PageQuery) => getHospitalPlanList({ ...query, ...year })
    const isSame = matches(pick(plan, ['planName', 'planType', 'planTime', 'planInfo']))
    await dispatch(addOnce(addHospitalPlan(plan), { mayHaveArrived, list, isSame }))
  }

/** The server has no value for "all departments". So the range lists those that the user manages. */
const fullRange =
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
