import { type HospitalPlan, readPlanRange } from '@/services/plan/plans'

/** The required fields, in the order of the form. */
const required = {
  planYear: '培训年度',
  planName: '培训名称',
  planType: '培训类型',
  planRange: '培训范围',
  planTarget: '培训目标',
  planMainInfo: '培训重点',
  planRequest: '培训要求',
  planInfo: '培训内容',
}

function lacksDepartments({ planRange }: Partial<HospitalPlan>) {
  const { range, depart = [] } = readPlanRange(planRange)
  return range === '科室' && !depart.length
}

export function findMistakes(plan: Partial<HospitalPlan>) {
  const fields = Object.keys(required) as (keyof typeof required)[]
  const missing = fields.filter(
    (field) => !plan[field] || (field === 'planRange' && lacksDepartments(plan)),
  )
  return Object.fromEntries(missing.map((field) => [field, `${required[field]}不能为空`]))
}
