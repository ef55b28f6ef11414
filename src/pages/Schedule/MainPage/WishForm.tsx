import { DatePicker } from '@/components/Form/DatePicker'
import type { Mistakes } from '@/components/Form/Form'
import { FormField } from '@/components/Form/FormField'
import { SinglePicker } from '@/components/Form/SinglePicker'
import { TextArea } from '@/components/Form/TextArea'
import { toast } from '@/components/Toast/toasts'
import {
  deleteWashScheduleList,
  type ScheduleWish,
  updateWashScheduleList,
} from '@/services/schedule/wishes'
import { useDispatch } from '@/store'
import { asDay } from '@/utils/days'
import { SheetForm } from '../components/SheetForm'
import { loadGroupInUse, useGroupInUse } from '../useGroupInUse'
import { useMissing } from '../useMissing'

type WishFormProps = { day: string; wish: ScheduleWish; refresh: () => void; onClose: () => void }
type Values = Pick<ScheduleWish, 'startDate' | 'endDate' | 'typeId' | 'remark'>

export function WishForm({ day, wish, refresh, onClose }: WishFormProps) {
  const { id, typeId, remark } = wish
  const dispatch = useDispatch()
  const group = useGroupInUse()
  const missingGroups = useMissing('groups')
  const choices = group?.items.map((type) => ({ label: type.name, value: type.id })) ?? []

  async function save(values: Values) {
    await dispatch(updateWashScheduleList({ ...wish, ...values }))
    onClose()
    refresh()
    toast.show('保存成功')
  }

  /** Closes the form in any case: after a failure the day still shows the wish. */
  async function remove() {
    await dispatch(deleteWashScheduleList({ id })).finally(onClose)
    refresh()
    toast.show('已删除')
  }

  async function hasTypes() {
    const inUse = group ?? (await dispatch(loadGroupInUse))
    if (!inUse) toast.show('配置班种管理')
    return !!inUse
  }

  return (
    <SheetForm<Values>
      title="期望排班"
      values={{ startDate: day, endDate: day, typeId, remark }}
      check={findMistakes}
      onSave={save}
      failureText="提交有误"
      onDelete={remove}
      onClose={onClose}
    >
      <FormField name="startDate" label="开始日期" {...date} />
      <FormField name="endDate" label="结束日期" {...date} />
      <FormField
        name="typeId"
        component={SinglePicker}
        dict={missingGroups ? undefined : choices}
        label="期望班种"
        placeholder="请选择期望班种"
        required
        beforeOpen={hasTypes}
      />
      <FormField name="remark" component={TextArea} label="申请理由" placeholder="请输入申请理由" />
    </SheetForm>
  )
}

const date = { component: DatePicker, dateFormat: 'YYYY-MM-DD', required: true }

function findMistakes({ startDate, endDate, typeId }: Values): Mistakes {
  const isBackwards = !!endDate && asDay(endDate) < asDay(startDate)
  return {
    startDate: startDate ? undefined : '请输入开始日期',
    endDate: isBackwards ? '结束时间需晚于开始时间' : endDate ? undefined : '请输入结束日期',
    typeId: typeId ? undefined : '请选择期望班种',
  }
}
