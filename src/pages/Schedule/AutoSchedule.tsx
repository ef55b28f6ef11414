import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Calendar } from '@/components/Calendar'
import { getWeekDays } from '@/components/Calendar/weeks'
import { DashedLine } from '@/components/DashedLine'
import { Empty } from '@/components/Empty'
import { Notice } from '@/components/Notice'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import { getDepartmentUserList } from '@/services/schedule/department'
import { autoSchedule } from '@/services/schedule/weeks'
import { useDispatch, useSelector } from '@/store'
import { monthOf } from '@/utils/days'
import { useMissing } from './useMissing'
import { layOut } from './week/layOut'
import { PlanTable } from './week/PlanTable'
import { readWeek } from './week/requests'

/** The settings say on which day the current week has begun. */
export function AutoSchedule() {
  const missingSettings = useMissing('settings')
  return missingSettings ? <Notice {...missingSettings} /> : <CurrentWeek />
}

/**
 * Shows a plan for the current week, drafted by the server. The request might replace an existing plan, so
 * it is only sent for a week without one.
 */
function CurrentWeek() {
  const dispatch = useDispatch()
  const { hospital, branch } = useSelector(({ auth }) => auth.userInfo)
  const firstDay = useSelector(({ schedule }) => schedule.scheduleSetDetail.firstDayOfCycle)
  const [days] = useState(() => getWeekDays(firstDay))
  const [shown, setShown] = useState(days)
  const [startDate = '', endDate = ''] = [days[0], days[6]]

  async function draft() {
    const { id } = await dispatch(readWeek(days))
    if (id) return { isPlanned: true, rows: [] }
    const members = await dispatch(getDepartmentUserList({ hospital, branch }))
    if (!members.length) return { rows: [] }
    const userList = members.map(({ userId, userName }) => ({ userId, userName }))
    const week = { startDate, endDate, hospital, branch, postStatus: 'N', userList } as const
    const { rows } = layOut(await dispatch(autoSchedule(week)), days)
    const rowOf = (userId: string) => rows.find((row) => row.userId === userId)
    const free = days.map(() => [])
    return { rows: userList.map((one) => ({ ...one, types: rowOf(one.userId)?.types ?? free })) }
  }
  const { record, ...loading } = useRecord(startDate, draft, '全科排班加载失败', {
    asksOnce: true,
  })

  return (
    <View style={styles.page}>
      <Calendar
        mode="week"
        firstDayOfCycle={firstDay}
        onWeekChange={setShown}
        calendarLeftRender={() => <Text style={styles.month}>{monthOf(shown[0] ?? '')}月</Text>}
      />
      <DashedLine />
      {!record ? (
        <Notice {...loading} />
      ) : record.isPlanned ? (
        <Empty text="本周已有排班，不再自动排班" />
      ) : shown[0] !== startDate ? (
        <Empty text="自动排班只安排本周" />
      ) : (
        <PlanTable rows={record.rows} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.white },
  month: { ...theme.text.normal, width: 60, alignSelf: 'center', textAlign: 'center' },
})
