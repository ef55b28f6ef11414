import { DatePicker } from '@/components/Form/DatePicker'
import type { Mistakes } from '@/components/Form/Form'
import { FormField } from '@/components/Form/FormField'
import { SinglePicker } from '@/components/Form/SinglePicker'
import type { ScheduleScreens, ScreenProps } from '@/routes/routes'
import { addAskLeave, getAskLeave } from '@/services/schedule/applications'
import { asDay } from '@/utils/days'
import { ApplicationForm } from '../applications/ApplicationForm'
import { leaveDays } from '../applications/leaveDays'
import { useApplicationForm } from '../applications/useApplicationForm'
import { useLeaveTypes } from './useLeaveTypes'

export function AskLeaveForm({ route }: ScreenProps<ScheduleScreens, 'AskLeaveForm'>) {
  const date = asDay(route.params?.date)
  const { form, values } = useApplicationForm('leave', {
    date,
    vacationId: '' as number | '',
    startDate: date,
    endDate: '',
    reason: '',
  })
  const { vacationId, startDate, endDate, reason } = values
  const { record: types, find: findTypes } = useLeaveTypes('假期类型加载失败')

  const isBackwards = !!startDate && !!endDate && endDate < startDate
  const check = (): Mistakes => (isBackwards ? { endDate: '结束时间需晚于开始时间' } : {})

  return (
    <ApplicationForm
      form={form}
      required={['vacationId', 'startDate', 'endDate']}
      check={check}
      read={() => ({ vacationId: Number(vacationId), startDate, endDate, reason })}
      add={addAskLeave}
      list={(query) => getAskLeave({ ...query, adminVerifyStatus: '' })}
    >
      <FormField
        name="vacationId"
        component={SinglePicker}
        label="请假类型"
        placeholder="请选择"
        required
        dict={types?.map(({ id, name }) => ({ label: name, value: id }))}
        beforeOpen={findTypes}
      />
      <FormField
        name="startDate"
        component={DatePicker}
        label="开始时间"
        placeholder="请选择"
        required
      />
      <FormField
        name="endDate"
        component={DatePicker}
        label="结束时间"
        placeholder="请选择"
        required
        minDate={startDate || undefined}
        tip={
          startDate && endDate && !isBackwards
            ? `请假时长：${leaveDays(startDate, endDate)}`
            : undefined
        }
      />
    </ApplicationForm>
  )
}
