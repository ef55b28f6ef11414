import dayjs from 'dayjs'
import { Button } from '@/components/Button'
import { Form } from '@/components/Form/Form'
import { FormPage } from '@/components/Form/schema/FormPage'
import type { EarlierAttempt } from '@/components/Form/unanswered'
import { useDraftForm } from '@/components/Form/useDraftForm'
import { useDialog } from '@/components/Modal/dialog'
import { SubmitBar } from '@/components/SubmitBar'
import { useNavigation } from '@/hooks/useNavigation'
import { type HospitalPlan, readPlanType } from '@/services/plan/plans'
import { useDispatch } from '@/store'
import { findMistakes } from './findMistakes'
import { PlanFields } from './PlanFields'
import { savePlan } from './savePlan'

/** In the form, the type of a plan is a path through `planTypeOptions`. */
function toValues(plan?: HospitalPlan): Partial<HospitalPlan> {
  if (!plan) return { planYear: String(dayjs().year()) }
  const { type = '', stage = plan.planYear } = readPlanType(plan)
  return { ...plan, planType: [type, stage].filter(Boolean).join('/') }
}

export function PlanForm({ plan }: { plan?: HospitalPlan }) {
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const { showAlert } = useDialog()
  const form = useDraftForm(toValues(plan), `plan_${plan?.id ?? ''}`, { changesRecord: !!plan })

  async function save(values: Partial<HospitalPlan>, { mayHaveArrived }: EarlierAttempt) {
    await dispatch(savePlan(values, plan, mayHaveArrived))
    showAlert({ type: 'ok', title: '提示', info: '提交成功', onOk: goBack })
  }

  if (!form) return null
  return (
    <Form form={form} check={findMistakes} onSubmit={save} failureText="提交有误">
      {({ submit, isBusy }) => (
        <>
          <FormPage paddingBottom={40}>
            <PlanFields />
          </FormPage>
          <SubmitBar label="保  存" submit={submit} isBusy={isBusy}>
            <Button label="取消" style={{ flex: 1 }} onPress={goBack} />
          </SubmitBar>
        </>
      )}
    </Form>
  )
}
