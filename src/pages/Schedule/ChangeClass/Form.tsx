import { refusal } from '@/api/failure'
import { DatePicker } from '@/components/Form/DatePicker'
import { FormField } from '@/components/Form/FormField'
import { SinglePicker } from '@/components/Form/SinglePicker'
import { Notice } from '@/components/Notice'
import { useRecord } from '@/hooks/useRecord'
import type { ScheduleScreens, ScreenProps } from '@/routes/routes'
import {
  addChangeClass,
  getChangeClass,
  searchScheduleTypes,
} from '@/services/schedule/applications'
import { useDispatch, useSelector } from '@/store'
import { asDay, withHyphens } from '@/utils/days'
import { ApplicationForm } from '../applications/ApplicationForm'
import { ShownShift } from '../applications/ShownShift'
import { useApplicationForm } from '../applications/useApplicationForm'
import { PARTS, useMissing } from '../useMissing'

/** Asks for another shift in place of the planned one. */
export function ChangeClassForm({ route }: ScreenProps<ScheduleScreens, 'ChangeClassForm'>) {
  const dispatch = useDispatch()
  const missingTypes = useMissing('types')
  const types = useSelector(({ schedule }) => schedule.workTypes.list)
  const { form, values } = useApplicationForm('change', {
    date: asDay(route.params?.date),
    newTypeId: '' as number | '',
    reason: '',
  })
  const { date, newTypeId, reason } = values
  const { record, ...loading } = useRecord(
    date,
    async () => ({
      shift: date
        ? (await dispatch(searchScheduleTypes({ date: withHyphens(date) })))?.types?.[0]
        : undefined,
    }),
    '班种查询失败',
  )
  // An entry without an id is a leave, which can't be changed into another shift.
  const shift = record?.shift?.id ? record.shift : undefined
  const isFree = !!date && !!record && !shift
  const choices = types
    .filter(({ groupId }) => String(groupId) === String(shift?.groupId))
    .map(({ id, name }) => ({ label: name, value: id }))

  function read() {
    if (!record) loading.reload()
    if (!shift) throw refusal(isFree ? `${date}无可改班种` : '班种查询失败')
    return { date, oldTypeId: shift.id, newTypeId: Number(newTypeId), reason }
  }

  return (
    <ApplicationForm
      form={form}
      required={['date', ...(shift ? ['newTypeId'] : [])]}
      read={read}
      add={addChangeClass}
      list={getChangeClass}
    >
      <FormField
        name="date"
        component={DatePicker}
        label="改班日期"
        placeholder="请选择"
        required
        tip={isFree ? `${date}无可改班种` : undefined}
        onChange={() => form?.change('newTypeId', '')}
      />
      {!!date && !record && <Notice isSmall {...loading} />}
      {shift && (
        <>
          <ShownShift label="原班种" name={shift.name} />
          <FormField
            name="newTypeId"
            component={SinglePicker}
            label="新班种"
            placeholder="请选择"
            required
            dict={missingTypes ? undefined : choices}
            beforeOpen={async () => {
              if (missingTypes) await dispatch(PARTS.types.load)
              return true
            }}
          />
        </>
      )}
    </ApplicationForm>
  )
}
