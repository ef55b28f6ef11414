/*
 * Lets the user pick a department per stage and sends the choices as one application. A tap goes
 * through `choose`, which refuses full departments and updates `choices`; the rows and headings
 * read their state back from there. Saving checks that the choices are complete, sends them and
 * leaves the screen once the user confirms the success message.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { Button } from '@/components/Button'
import { OptionRow } from '@/components/Form/sheets/OptionSheet'
import { Icon } from '@/components/Icon'
import { useDialog } from '@/components/Modal/dialog'
import { SubmitBar } from '@/components/SubmitBar'
import { toast } from '@/components/Toast/toasts'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useSubmit } from '@/hooks/useSubmit'
import { type StageChoice, submit } from '@/services/rotation'
import { useDispatch } from '@/store'
import { Collapse } from './Collapse'
import type { Stage } from './stages'

type StageFormProps = {
  stages: Stage[]
  /** Called if the application fails, because somebody else may have taken a place. */
  onFailure: () => void
}

/** The user chooses one department for each stage of a rotation. */
export function StageForm({ stages, onFailure }: StageFormProps) {
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const { showAlert } = useDialog()
  // Holds at most one choice per stage, in the order in which the stages were first answered.
  // Saving relies on this when it compares the two lengths.
  const [choices, setChoices] = useState<StageChoice[]>([])
  const choiceOf = ({ id }: Stage) => choices.find(({ stageId }) => stageId === id)

  function choose(stage: Stage, { id: departmentId, left: count }: Stage['departments'][number]) {
    // Full departments stay in the list and can be tapped, so the user learns why she can't have
    // one.
    if (count < 1) return void toast.show('该科室剩余名额已满！')
    // `count` is the number of places left that the user saw when she chose, not the number after
    // her own application.
    const choice = { rotationalId: stage.rotationalId, stageId: stage.id, departmentId, count }
    // Choosing again replaces the earlier choice of that stage in place; appending it would leave
    // two choices for one stage.
    setChoices(
      choiceOf(stage)
        ? choices.map((one) => (one.stageId === stage.id ? choice : one))
        : [...choices, choice],
    )
  }

  const { submit: save, isBusy } = useSubmit(async () => {
    // Two choices for three stages stop here. Nothing has been sent then, so the places needn't be
    // loaded again and `onFailure` isn't called.
    if (choices.length < stages.length) throw { msg: '每个阶段都需选择科室,请完善阶段信息' }
    // The failure is thrown again after the reload starts. Otherwise the code below would go on
    // and announce a success.
    await dispatch(submit(choices)).catch((failure) => {
      onFailure()
      throw failure
    })
    showAlert({ type: 'ok', info: '实习申请成功', onOk: goBack })
  }, '申请失败')

  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        {stages.map((stage) => {
          // Undefined until the stage has a choice. No department matches then, so no row is
          // checked and the heading shows its default text.
          const chosen = choiceOf(stage)?.departmentId
          return (
            <Collapse
              key={stage.id}
              title={stage.title}
              name={stage.departments.find(({ id }) => id === chosen)?.label}
            >
              {stage.departments.map((department) => {
                const { id, label, left } = department
                return (
                  <OptionRow
                    key={id}
                    role="radio"
                    option={{ value: id, label: `${label}(${left})` }}
                    isChosen={id === chosen}
                    onPress={() => choose(stage, department)}
                  >
                    {id === chosen && <Icon name="check" size={20} color={theme.primaryColor} />}
                  </OptionRow>
                )
              })}
            </Collapse>
          )
        })}
      </ScrollView>
      <SubmitBar label="保存" submit={() => void save()} isBusy={isBusy}>
        <Button label="取消" style={styles.button} onPress={goBack} />
      </SubmitBar>
    </>
  )
}

const styles = StyleSheet.create({
  content: { gap: 12, padding: 20 },
  button: { flex: 1 },
})
