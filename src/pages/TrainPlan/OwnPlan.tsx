import type { ReactNode } from 'react'
import { Empty } from '@/components/Empty'
import { Notice } from '@/components/Notice'
import { useKnownUser } from '@/hooks/useKnownUser'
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
  const { record: plan, ...loading } = usePlan(id)
  if (!plan) return <Notice {...loading} gone="培训计划不存在" />
  return <ForAuthor plan={plan}>{children(plan)}</ForAuthor>
}

function ForAuthor({ plan, children }: { plan: HospitalPlan; children: ReactNode }) {
  const user = useSelector(({ auth }) => auth.userInfo)
  const { isKnown, ...loading } = useKnownUser()
  if (!isKnown) return <Notice {...loading} />
  return isAuthorOf(plan, user) ? children : <Empty text="只有创建人可以修改这个培训计划" />
}
