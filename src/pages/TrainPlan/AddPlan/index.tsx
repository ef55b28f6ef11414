import { Empty } from '@/components/Empty'
import type { ScreenProps, TrainPlanScreens } from '@/routes/routes'
import { OwnPlan } from '../OwnPlan'
import { PlanForm } from './PlanForm'

/** Creates a training plan, or changes one that isn't completed yet. */
export function AddPlan({ route }: ScreenProps<TrainPlanScreens, 'AddPlan'>) {
  const { id } = route.params ?? {}
  if (!id) return <PlanForm />
  return (
    <OwnPlan id={id}>
      {(plan) =>
        plan.isFinish === 'Y' ? (
          <Empty text="培训已完成，不能再修改计划" />
        ) : (
          <PlanForm plan={plan} />
        )
      }
    </OwnPlan>
  )
}
