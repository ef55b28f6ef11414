import { useField } from 'react-final-form'
import { DatePicker } from '@/components/Form/DatePicker'
import { FormField } from '@/components/Form/FormField'

const TIME = {
  component: DatePicker,
  required: true,
  placeholder: '请选择',
  dateType: 'datetime',
  dateFormat: 'YYYY-MM-DD HH:mm:ss',
  displayFormat: 'YYYY/MM/DD HH:mm',
} as const

/** When a battle takes place; it ends after it has begun. */
export function TimeFields() {
  const start = useField<string>('startTime', { subscription: { value: true } }).input.value
  const now = new Date()
  return (
    <>
      <FormField name="startTime" label="开始时间" minDate={now} {...TIME} />
      <FormField name="endTime" label="结束时间" minDate={start || now} {...TIME} />
    </>
  )
}
