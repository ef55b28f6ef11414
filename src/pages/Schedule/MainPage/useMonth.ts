import { getMonthWeeks } from '@/components/Calendar/weeks'
import { useRecord } from '@/hooks/useRecord'
import { getScheduleList } from '@/services/schedule/weeks'
import { getWashScheduleList } from '@/services/schedule/wishes'
import { useDispatch, useSelector } from '@/store'
import { asDay } from '@/utils/days'

/** The user's own shifts and wishes, for every day that the calendar of a month shows. */
export function useMonth(month: string) {
  const dispatch = useDispatch()
  const firstDay = useSelector(({ schedule }) => schedule.scheduleSetDetail.firstDayOfCycle)
  const { userId, userName, hospitalId } = useSelector(({ auth }) => auth.userInfo)
  const days = getMonthWeeks(firstDay, month).flat()
  const [startDate = '', endDate = ''] = [days[0], days.at(-1)]
  const name = `${startDate} ${endDate}`

  const { record: shifts, ...loading } = useRecord(
    name,
    async () => {
      if (!hospitalId || !userName) return {}
      return dispatch(getScheduleList({ queryStartDate: startDate, queryEndDate: endDate }))
    },
    '个人排班查询失败',
  )

  const { record: wishes = {}, reload: reloadWishes } = useRecord(
    name,
    async () => {
      const all = { expectationQueryType: 0, param: '', pageIndex: 0, pageSize: 9999 } as const
      const { list } = await dispatch(getWashScheduleList({ ...all, startDate, endDate }))
      const ownWishes = list.filter((wish) => String(wish.userId) === String(userId))
      return Object.fromEntries(ownWishes.map((wish) => [asDay(wish.date), wish]))
    },
    '期望排班查询失败',
  )

  return { shifts, loading, wishes, reloadWishes }
}
