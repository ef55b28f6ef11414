import type { ReactNode } from 'react'
import { Empty } from '@/components/Empty'
import { Notice } from '@/components/Notice'
import { type HospitalPlan, isAuthorOf } from '@/services/plan/plans'
import { useSelector } from '@/store'
import { usePlan } from './usePlan'

type OwnPlanProps = {
  id: string
  /** Called once the plan has loaded. A form that opens earlier could overwrite it with empty fields. */
  children: (plan: HospitalPlan) => ReactNode
}

/** Only the author can change a plan, even if somebody else opens the page by its address. */
export function OwnPlan({ id, children }: OwnPlanProps) {
  const user = useSelector(({ auth }) => auth.userInfo)
  const { record: plan, ...loading } = usePlan(id)
  if (!plan) return <Notice {...loading} gone="培训计划不存在" />
  if (!isAuthorOf(plan, user)) return <Empty text="只有创建人可以修改这个培训计划" />
  return children(plan)
}
