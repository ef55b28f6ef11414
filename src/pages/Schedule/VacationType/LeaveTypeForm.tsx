/*
 * Edits a leave type in a sheet, or adds one if it has no id yet. The id decides three things:
 * which request `save` sends, whether an earlier attempt is looked up, and whether the sheet
 * offers deletion. Both ways of finishing go through `end`, which closes the sheet and refreshes
 * the caller's list.
 */
import { FormField } from '@/components/Form/FormField'
import { Input } from '@/components/Form/Input'
import { TextArea } from '@/components/Form/TextArea'
import type { EarlierAttempt } from '@/components/Form/unanswered'
import { useDialog } from '@/components/Modal/dialog'
import { toast } from '@/components/Toast/toasts'
import { addOnce, matches } from '@/services/addOnce'
import {
  addVacation,
  delVacation,
  getVacationList,
  type LeaveType,
  updateVacation,
} from '@/services/schedule/department'
import { useDispatch } from '@/store'
import { SheetForm } from '../components/SheetForm'

type LeaveTypeFormProps = {
  /** A new leave type has no id. */
  type: Partial<LeaveType>
  refresh: () => void
  onClose: () => void
}

export function LeaveTypeForm({ type, refresh, onClose }: LeaveTypeFormProps) {
  const { id } = type
  const dispatch = useDispatch()
  const { showAlert } = useDialog()

  function end() {
    onClose()
    refresh()
  }

  async function save(
    { name = '', description }: Partial<LeaveType>,
    { mayHaveArrived }: EarlierAttempt<Partial<LeaveType>>,
  ) {
    const values = { name, description }
    // Used only for adding. It tells `addOnce` whether an earlier attempt may have reached the
    // server and how to recognise its entry, by the same name and description, so that a retry
    // needn't create a second one.
    const lookup = { mayHaveArrived, list: getVacationList, isSame: matches(values) }
    // `values` is spread after `type`, so the edited fields win and the other stored fields are
    // sent back unchanged.
    if (id) await dispatch(updateVacation({ ...type, ...values, id }))
    else await dispatch(addOnce(addVacation(values), lookup))
    // The sheet closes only when the user confirms this message.
    showAlert({ type: 'ok', title: '保存成功', onOk: end })
  }

  // Takes the id as a parameter because TypeScript doesn't carry the check on `id` into a function
  // declaration.
  async function remove(stored: number) {
    // If the request fails, the error leaves the function here: the sheet stays open and no
    // success is reported.
    await dispatch(delVacation({ id: stored }))
    end()
    toast.show('删除成功')
  }

  return (
    <SheetForm<Partial<LeaveType>>
      title="假期类型"
      values={type}
      check={({ name, description }) => ({
        name: name ? undefined : '请输入假期类型！',
        description: description ? undefined : '请输入备注说明！',
      })}
      onSave={save}
      failureText="保存失败"
      onDelete={id ? () => remove(id) : undefined}
      onClose={onClose}
    >
      <FormField
        name="name"
        component={Input}
        label="假期类型"
        placeholder="请输入假期类型"
        required
      />
      <FormField
        name="description"
        component={TextArea}
        label="备注说明"
        placeholder="请输入备注说明"
        maxlength={100}
        required
      />
    </SheetForm>
  )
}
