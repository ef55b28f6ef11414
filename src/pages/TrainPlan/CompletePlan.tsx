/*
 * Lets the author of a plan enter its completion time, result and attachment, or change them
 * later. `OwnPlan` loads the plan and checks the author before it shows the form, so the form can
 * take its initial values from a complete record. A valid form is sent as an edit of the plan, and
 * the user returns to the list once she has confirmed the success message.
 */
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { DatePicker } from '@/components/Form/DatePicker'
import { Form } from '@/components/Form/Form'
import { FormField } from '@/components/Form/FormField'
import { FormPage } from '@/components/Form/schema/FormPage'
import { TextArea } from '@/components/Form/TextArea'
import { PictureField } from '@/components/Form/upload/PictureField'
import { useDraftForm } from '@/components/Form/useDraftForm'
import { useDialog } from '@/components/Modal/dialog'
import { SubmitBar } from '@/components/SubmitBar'
import type { ScreenProps, TrainPlanScreens } from '@/routes/routes'
import { editHospitalPlan, type HospitalPlan } from '@/services/plan/plans'
import { useDispatch } from '@/store'
import { pick } from '@/utils/pick'
import { OwnPlan } from './OwnPlan'
import { PlanHeader } from './PlanDetail/PlanHeader'

/** The author of a training plan enters when it was completed, and with what result. */
export function CompletePlan({ route, navigation }: ScreenProps<TrainPlanScreens, 'CompletePlan'>) {
  // `popTo` goes back to the list, so the detail page and this form don't stay above it in the
  // stack.
  return (
    <OwnPlan id={route.params.id}>
      {(plan) => <CompletionForm plan={plan} onDone={() => navigation.popTo('PlanList')} />}
    </OwnPlan>
  )
}

/**
 * The form holds these three fields and no others, so saving can't send back older copies of the
 * plan's name, range or period.
 */
type Completion = Pick<HospitalPlan, 'finishTime' | 'finishInfo' | 'finishFiles'>

function CompletionForm({ plan, onDone }: { plan: HospitalPlan; onDone: () => void }) {
  const dispatch = useDispatch()
  const { showAlert } = useDialog()
  // The fields as the server has them; they are empty for a plan that hasn't been completed.
  const stored = pick(plan, ['finishTime', 'finishInfo', 'finishFiles'])
  // The draft's key contains the plan's id, so that what was typed for one plan doesn't turn up in
  // another. A plan with `isFinish` "Y" already has a completion, which this form then changes.
  const form = useDraftForm(stored, `completion_${plan.id}`, {
    changesRecord: plan.isFinish === 'Y',
  })

  // An empty string counts as missing, like `undefined`. The attachment is optional and therefore
  // isn't checked.
  const check = ({ finishTime, finishInfo }: Completion) => ({
    finishTime: finishTime ? undefined : '完成时间不能为空',
    finishInfo: finishInfo ? undefined : '完成结果不能为空',
  })

  // If the request fails, the `await` throws, so neither the success message nor the way back to
  // the list is reached.
  async function save({ finishTime, finishInfo, finishFiles = '' }: Completion) {
    // The form holds the attachment as one string, but the request takes a list. Without an
    // attachment the list has one empty string in it.
    const finishFilesList = [finishFiles]
    await dispatch(editHospitalPlan({ id: plan.id, finishTime, finishInfo, finishFilesList }))
    showAlert({ type: 'ok', title: '提示', info: '保存成功', onOk: onDone })
  }

  // `useDraftForm` may have no form to give yet. This return has to stay below the hooks.
  if (!form) return null
  return (
    <Form<Completion> form={form} check={check} onSubmit={save}>
      {({ submit, isBusy }) => (
        <>
          <FormPage paddingBottom={40}>
            <View style={styles.head}>
              <PlanHeader plan={plan} />
            </View>
            <FormField
              name="finishTime"
              component={DatePicker}
              label="完成时间"
              required
              placeholder="请选择完成时间"
              maxDate={dayjs().format('YYYY/MM/DD')}
            />
            <FormField
              name="finishInfo"
              component={TextArea}
              label="完成结果"
              required
              placeholder="请输入完成结果"
              rows={5}
            />
            <FormField name="finishFiles" component={PictureField} label="其他附件" />
          </FormPage>
          <SubmitBar label="立即提交" submit={submit} isBusy={isBusy} />
        </>
      )}
    </Form>
  )
}

// `PlanHeader` has a horizontal padding of its own.
const styles = StyleSheet.create({ head: { marginHorizontal: -20 } })
