/*
 * Edits the values of a shift type and saves them, as a new record or, with an `id`, into the
 * existing one. The values live in a draft form that starts from `values`. On submit, `save` turns
 * the time ranges into their stored form, sends the request and shows an alert. Confirming it
 * leaves the page or resets the form for another shift, depending on the button that was pressed.
 */
import { useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { BottomBar } from '@/components/BottomBar'
import { Button } from '@/components/Button'
import { Form } from '@/components/Form/Form'
import { FormField } from '@/components/Form/FormField'
import { LabelInput } from '@/components/Form/LabelInput'
import { SinglePicker } from '@/components/Form/SinglePicker'
import { FormPage } from '@/components/Form/schema/FormPage'
import type { EarlierAttempt } from '@/components/Form/unanswered'
import { useDraftForm } from '@/components/Form/useDraftForm'
import { useDialog } from '@/components/Modal/dialog'
import { useNavigation } from '@/hooks/useNavigation'
import { addOnce, matches } from '@/services/addOnce'
import { getWorkTypeList, workTypeAdd, workTypeUpdate } from '@/services/schedule/shifts'
import { useDispatch } from '@/store'
import { pick } from '@/utils/pick'
import { ChooseColor } from './ChooseColor'
import { DeleteButton } from './DeleteButton'
import { TimeRanges } from './TimeRanges'
import { findTimeMistake, type TimeRange, toShiftTime } from './times'

type Values = { name?: string; time?: TimeRange[]; color?: string; mode?: number }
/**
 * `groupId` is sent only when a shift type is created.
 */
type ShiftTypeFormProps = { id?: number; groupId?: number; values: Values }

export function ShiftTypeForm({ id, groupId, values }: ShiftTypeFormProps) {
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const { showAlert } = useDialog()
  // The shift type may load again while the form is open.
  const [start] = useState(values)
  // Each record has its own draft: id 7 uses `shiftType_7`, and a new shift in group 3 uses
  // `shiftType_new_3`. A draft for one group therefore doesn't turn up in another.
  const form = useDraftForm(start, `shiftType_${id ?? `new_${groupId}`}`, { changesRecord: !!id })
  // A ref rather than state, because `submit` runs straight after it is set, before a render could
  // deliver a new state value.
  const addsAnother = useRef(false)

  async function save(
    { name = '', time = [], color, mode }: Values,
    { mayHaveArrived }: EarlierAttempt,
  ) {
    // The ranges and their total duration go into one JSON string. `isEnable` is sent as 'Y' with
    // updates too.
    const type = { name, color, mode, time: JSON.stringify(toShiftTime(time)), isEnable: 'Y' }
    // Describes the new shift for recognising it in the list if an earlier attempt may have
    // arrived. Colour and mode take no part, so a shift that differs only in these counts as the
    // same.
    const isSame = matches(pick({ ...type, groupId }, ['name', 'time', 'groupId']))
    const lookup = { mayHaveArrived, list: () => getWorkTypeList(), isSame }
    if (id) await dispatch(workTypeUpdate({ ...type, id }))
    else await dispatch(addOnce(workTypeAdd({ ...type, groupId }), lookup))
    // Runs when the user confirms the alert. For another shift, the form returns to the values it
    // was opened with, not to those just saved.
    const onOk = () => (addsAnother.current ? form?.initialize(start) : goBack())
    showAlert({ type: 'ok', title: '保存成功', okText: '知道了', onOk })
  }

  // There is no form to show yet. The hooks have to stay above this return, so that they run in
  // the same order on each render.
  if (!form) return null
  return (
    <Form<Values>
      form={form}
      check={({ name, time }) => ({
        name: name ? undefined : '请填写名称！',
        time: findTimeMistake(time ?? []),
      })}
      onSubmit={save}
      failureText="保存失败"
    >
      {({ submit, isBusy }) => {
        // The flag must be set before `submit`, and both buttons set it, so a choice from an
        // earlier save can't linger.
        const send = (another: boolean) => {
          addsAnother.current = another
          submit()
        }
        const look = { type: 'primary', style: styles.button, labelStyle: styles.label } as const
        return (
          <>
            <FormPage paddingBottom={40}>
              <FormField
                name="name"
                component={LabelInput}
                label="名称"
                required
                placeholder="请输入班种名称"
                maxlength={5}
              />
              <FormField name="time" component={TimeRanges} label="时间段" required />
              <FormField name="color" component={ChooseColor} label="颜色" />
              <FormField
                name="mode"
                component={SinglePicker}
                label="类型"
                placeholder="请选择"
                dict={MODES}
                tip="类型为“休息”的班种将不会收到上班提醒。"
              />
            </FormPage>
            <BottomBar style={styles.bar}>
              {id && <DeleteButton id={id} onDelete={goBack} />}
              <Button {...look} disabled={isBusy} label="保存" onPress={() => send(false)} />
              {!id && (
                <Button
                  {...look}
                  disabled={isBusy}
                  label="保存并继续添加"
                  onPress={() => send(true)}
                />
              )}
            </BottomBar>
          </>
        )
      }}
    </Form>
  )
}

/**
 * The page opens a shift without a mode as 0. Mode 1 is the one that the tip in the form speaks
 * of.
 */
const MODES = [
  { label: '正常上班', value: 0 },
  { label: '休息', value: 1 },
]

const styles = StyleSheet.create({
  // With a large font, the buttons don't fit beside each other.
  bar: { flexWrap: 'wrap', gap: 10 },
  button: { flexGrow: 1, flexBasis: 'auto' },
  // Small enough for both labels on a small phone.
  label: { fontSize: 16 },
})
