/*
 * Collects an application for extra or deducted hours and hands it to the shared application form.
 * The field values live in `useApplicationForm`; `check` judges them, and `read` converts them
 * into the request that `addOverTime` takes. The chosen type also narrows the list query, so that
 * it covers applications of the same kind.
 */
import { DatePicker } from '@/components/Form/DatePicker'
import type { Mistakes } from '@/components/Form/Form'
import { FormField } from '@/components/Form/FormField'
import { Input } from '@/components/Form/Input'
import { SinglePicker } from '@/components/Form/SinglePicker'
import type { ScheduleScreens, ScreenProps } from '@/routes/routes'
import { addOverTime, getOverTimeList } from '@/services/schedule/applications'
import { asDay, withHyphens } from '@/utils/days'
import { validators } from '@/utils/validators'
import { ApplicationForm } from '../applications/ApplicationForm'
import { useApplicationForm } from '../applications/useApplicationForm'

export function OverTimeForm({ route }: ScreenProps<ScheduleScreens, 'OverTimeForm'>) {
  // The opening screen may pass a day, which then prefills the date field. The parameters
  // themselves are optional.
  const date = asDay(route.params?.date)
  const { form, values } = useApplicationForm('hours', { type: 0, date, overtime: '', reason: '' })
  const { type, overtime, reason } = values

  // An empty duration passes this check because `required` covers it. Only a filled, non-numeric
  // text such as "2h" gives a mistake here.
  const check = (): Mistakes =>
    overtime && !validators.number(overtime) ? { overtime: '时长必须为数字' } : {}

  return (
    <ApplicationForm
      form={form}
      required={['type', 'date', 'overtime']}
      check={check}
      read={() => ({
        type: Number(type),
        date: withHyphens(values.date),
        overtime: Number(overtime),
        reason,
      })}
      add={addOverTime}
      list={(query) => getOverTimeList({ ...query, type: Number(type) })}
    >
      <FormField name="type" component={SinglePicker} label="类型" required dict={TYPES} />
      <FormField name="date" component={DatePicker} label="日期" placeholder="请选择" required />
      <FormField
        name="overtime"
        component={Input}
        keyboardType="numeric"
        label="时长（小时）"
        placeholder="请输入"
        required
      />
    </ApplicationForm>
  )
}

/**
 * These values are what `type` holds in the form and what the request sends: 0 adds hours and 1
 * deducts them. The form starts with 0.
 */
const TYPES = [
  { label: '加班', value: 0 },
  { label: '扣班', value: 1 },
]
