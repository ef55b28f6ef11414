/*
 * Serves the training plans of hospitals: list, details, possible parent plans, adding and
 * editing. All requests work on the shared array plans, so a change is visible to every user at
 * once. Lists are limited to the hospitalId in the user's info, and concerns narrows them further
 * to a department. Editing depends on createBy, which adding sets.
 */
import {
  type getHospitalPlanDetail,
  type getHospitalPlanList,
  type getPlanInfos,
  type HospitalPlan,
  readPlanRange,
  readPlanType,
} from '@/services/plan/plans'
import { branchWithAll } from '../data/hospitals'
import { plans } from '../data/plans'
import { found, page, Refusal, type Reply, userRoutes } from '../routes'
import { newId } from '../users'

/** Whether a plan is for a department or a part of it. Plans for people or the whole hospital count, too. */
function concerns({ planRange }: HospitalPlan, department: string) {
  // departId can hold several ids with commas. If branchWithAll gives 12 and 13 for the
  // department, '13,40' matches because of 13, while '40' doesn't.
  const { range, departId = '' } = readPlanRange(planRange)
  const below = branchWithAll(department)
  return range !== '科室' || departId.split(',').some((id) => below.includes(id))
}

/** The type of the plans to which a quarterly or a monthly plan can belong. */
const parents = { quarter: '年度护理培训', month: '季度护理培训' }

export const plan = userRoutes({
  'POST /hospitalPlan/getHospitalPlanList': ({ user, body }): Reply<typeof getHospitalPlanList> => {
    const { isFinish, planYear, roleDepartment } = body
    // A plan without isFinish counts as 'N'. planYear is turned into text because plans store it
    // that way and the comparison is strict.
    const rows = plans.filter(
      (one) =>
        one.hospitalId === user.info.hospitalId &&
        one.planYear === String(planYear) &&
        (!isFinish || isFinish === (one.isFinish ?? 'N')) &&
        (!roleDepartment || concerns(one, String(roleDepartment))),
    )
    return page(rows, body)
  },

  'GET /hospitalPlan/getHospitalPlanById/:id': ({
    params,
  }): Reply<typeof getHospitalPlanDetail> => {
    const plan = found(plans.find(({ id }) => id === params.id))
    // A plan whose fid matches no plan gets no fatherPlanName.
    return { ...plan, fatherPlanName: plans.find(({ id }) => id === plan.fid)?.planName }
  },

  'GET /hospitalPlan/getPlanInfos/:kind': ({ user, params }): Reply<typeof getPlanInfos> =>
    plans
      .filter((one) => one.hospitalId === user.info.hospitalId)
      .filter((one) => readPlanType(one).type === parents[params.kind as keyof typeof parents])
      .map(({ id, planName }) => ({ value: id, label: planName })),

  'POST /hospitalPlan/addHospitalPlan': ({ user, body }) => {
    // id and createBy follow the body, so values from the client can't replace them. The new plan
    // comes first in the lists.
    plans.unshift({ ...body, id: newId(), createBy: user.info.cellPhone })
  },

  'POST /hospitalPlan/editHospitalPlan': ({ user, body }) => {
    // finishFilesList isn't a field of a stored plan; its first entry is kept as finishFiles.
    const { finishFilesList, ...changes } = body
    const plan = found(plans.find(({ id }) => id === body.id))
    if (plan.createBy !== user.info.cellPhone) throw new Refusal('只有创建人可以修改培训计划')
    // Sending files is what finishes a plan. Without them completion is undefined, which
    // Object.assign ignores, so isFinish keeps its value.
    const completion = finishFilesList && { isFinish: 'Y', finishFiles: finishFilesList[0] }
    Object.assign(plan, changes, completion)
  },
})
