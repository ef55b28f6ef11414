/*
 * Lets the user pick a day and a colleague, and shows the shifts that both have on that day. The
 * two `useShiftOn` calls follow the form's values, and their results decide which fields appear.
 * On submit, `read` turns the same results into the application, or throws a refusal with the text
 * for the user.
 */
import { refusal } from '@/api/failure'
import { DatePicker } from '@/components/Form/DatePicker'
import { FormField } from '@/components/Form/FormField'
import { SinglePicker } from '@/components/Form/SinglePicker'
import { Notice } from '@/components/Notice'
import type { ScheduleScreens, ScreenProps } from '@/routes/routes'
import { addTransfer, getShiftScheduleList } from '@/services/schedule/applications'
import { useDispatch, useSelector } from '@/store'
import { asDay } from '@/utils/days'
import { ApplicationForm } from '../applications/ApplicationForm'
import { ShownShift } from '../applications/ShownShift'
import { useApplicationForm } from '../applications/useApplicationForm'
import { loadMembers } from '../useMembers'
import { useMissing } from '../useMissing'
import { useShiftOn } from './useShiftOn'

/** Asks a colleague to swap shifts on a day. */
export function ShiftScheduleForm({ route }: ScreenProps<ScheduleScreens, 'ShiftScheduleForm'>) {
  const dispatch = useDispatch()
  const missingMembers = useMissing('members')
  const members = useSelector(({ schedule }) => schedule.departmentUsersInfo.list)
  const userId = useSelector(({ auth }) => auth.userInfo.userId)
  const { form, values } = useApplicationForm('swap', {
    date: asDay(route.params?.date),
    targetUserId: '',
    reason: '',
  })
  const { date, targetUserId, reason } = values
  const own = useShiftOn(date, userId)
  // Until a colleague is chosen, `targetUserId` is empty and `useShiftOn` asks for nothing: the
  // target is then neither free nor unknown, and neither its tip nor its notice shows.
  const target = useShiftOn(date, targetUserId)

  const colleagues = members
    .filter((member) => member.userId !== userId)
    .map((member) => ({ label: member.userName, value: member.userId }))

  function read() {
    // `isUnknown` alone also holds after a failed request, so `isLoading` is needed to tell
    // waiting from failure.
    const isLoading = [own, target].some(({ isUnknown, loading }) => isUnknown && loading.isLoading)
    if (isLoading) throw refusal('班种正在加载，请稍后再试')
    // A shift that is still unknown here has failed to load. It is requested again, but this
    // attempt is refused below all the same, because `shift` is undefined in this render; the user
    // has to submit once more.
    for (const { isUnknown, loading } of [own, target]) if (isUnknown) loading.reload()
    // The user's own shift is checked before the colleague's, so if both are absent, the message
    // is about her own.
    if (!own.shift) throw refusal(own.isFree ? `${date}无可调班种` : '调班班种获取有误！')
    if (!target.shift) throw refusal(target.isFree ? '对方当天没有排班' : '调班班种获取有误！')
    return {
      date,
      shiftDate: date,
      targetUserId,
      reason,
      applicantTypeId: own.shift.id,
      targetTypeId: target.shift.id,
    }
  }

  // The colleague's field is shown only when the user has a shift to give away, so it is required
  // only then. A new date clears the colleague, who has to be chosen again for that day.
  return (
    <ApplicationForm
      form={form}
      required={['date', ...(own.shift ? ['targetUserId'] : [])]}
      read={read}
      add={addTransfer}
      list={(query) => getShiftScheduleList({ ...query, transferQueryType: 0 })}
    >
      <FormField
        name="date"
        component={DatePicker}
        label="调班日期"
        placeholder="请选择"
        required
        tip={own.isFree ? `${date}无可调班种` : undefined}
        onChange={() => form?.change('targetUserId', '')}
      />
      {own.isUnknown && <Notice isSmall {...own.loading} />}
      {own.shift && (
        <>
          <ShownShift label="申请班种" name={own.shift.name} />
          <FormField
            name="targetUserId"
            component={SinglePicker}
            label="换班对象"
            placeholder="请选择"
            required
            tip={target.isFree ? '对方当天没有排班' : undefined}
            dict={missingMembers ? undefined : colleagues}
            beforeOpen={async () => {
              // The members are fetched only when the picker is about to open and they are
              // missing. Until then `dict` is undefined rather than an empty list.
              if (missingMembers) await dispatch(loadMembers)
              return true
            }}
          />
        </>
      )}
      {own.shift && target.isUnknown && <Notice isSmall {...target.loading} />}
      {own.shift && target.shift && <ShownShift label="换班班种" name={target.shift.name} />}
    </ApplicationForm>
  )
}
