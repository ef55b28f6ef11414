import { useRecord } from '@/hooks/useRecord'
import { getVacationList } from '@/services/schedule/department'
import { useDispatch } from '@/store'

export function useLeaveTypes(failureText?: string) {
  const dispatch = useDispatch()
  const load = async () => (await dispatch(getVacationList({ pageIndex: 1, pageSize: 99 }))).list
  return useRecord('types', load, failureText)
}
