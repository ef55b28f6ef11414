import dayjs from 'dayjs'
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

const ONLY_VALUE = { subscription: { value: true } }

/** In minutes. Used until the user has chosen a time limit. */
const SHORTEST_LIMIT = 30

/** The start and the end of a battle. The proposed end leaves enough time to answer. */
export function TimeFields() {
  const start = useField<string>('startTime', ONLY_VALUE).input.value
  const timeLimit = useField<number>('timeLimit', ONLY_VALUE).input.value || SHORTEST_LIMIT
  const now = new Date()
  const begin = dayjs(start).isAfter(now) ? dayjs(start) : dayjs(now)
  return (
    <>
      <FormField name="startTime" label="开始时间" minDate={now} {...TIME} />
      <FormField
        name="endTime"
        label="结束时间"
        minDate={begin.toDate()}
        proposedDate={begin.add(timeLimit, 'minute').toDate()}
        {...TIME}
      />
    </>
  )
}
