import { useRecord } from '@/hooks/useRecord'
import { getScheduleList } from '@/services/schedule/weeks'
import { useDispatch } from '@/store'

/** The shift of a member on a day, once both are chosen. */
export function useShiftOn(day: string, userId?: string) {
  const dispatch = useDispatch()
  const isAsked = !!day && !!userId
  const { record, ...loading } = useRecord(
    isAsked ? `${day} ${userId}` : '',
    async () => {
      if (!isAsked) return undefined
      const range = { queryStartDate: day, queryEndDate: day }
      const shifts = await dispatch(getScheduleList({ ...range, userId }))
      // An entry without an id is a leave, which nobody else can take over.
      const [shift] = shifts?.[day] ?? []
      return { shift: shift?.id ? { id: shift.id, name: shift.name } : undefined }
    },
    '调班班种获取有误！',
  )
  return {
    shift: record?.shift,
    isFree: !!record && !record.shift,
    isUnknown: isAsked && !record,
    loading,
  }
}
