import { FormField } from '@/components/Form/FormField'
import { Input } from '@/components/Form/Input'
import { toast } from '@/components/Toast/toasts'
import { useNavigation } from '@/hooks/useNavigation'
import { updateWorkGroup } from '@/services/schedule/shifts'
import { useDispatch } from '@/store'
import { SheetForm } from '../components/SheetForm'

type GroupFormProps = {
  /** The group to rename. Without one, the user names a new group. */
  group?: { id: number; name: string }
  refresh: () => Promise<unknown>
  onClose: () => void
}

export function GroupForm({ group, refresh, onClose }: GroupFormProps) {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()

  async function save({ name }: { name: string }) {
    if (!group) {
      onClose()
      return navigate('Schedule', { screen: 'ScheduleManage', params: { name } })
    }
    await dispatch(updateWorkGroup({ id: group.id, name }))
    onClose()
    toast.show('修改成功！')
    refresh()
  }

  return (
    <SheetForm
      title={group ? '修改组' : '添加组'}
      values={{ name: group?.name ?? '' }}
      check={({ name }) => ({ name: name.trim() ? undefined : '请先输入组名' })}
      onSave={save}
      failureText="修改失败"
      onClose={onClose}
    >
      <FormField
        name="name"
        component={Input}
        label="名称"
        required
        placeholder="请输入组名（不能超过10个字）"
        maxlength={10}
      />
    </SheetForm>
  )
}
