import { useRecord } from '@/hooks/useRecord'
import { getDepartmentUserList } from '@/services/schedule/department'
import { useDispatch, useSelector } from '@/store'

/** Who works in the department, in the order that its head nurse has made. */
export function useMembers() {
  const dispatch = useDispatch()
  const { hospital, branch } = useSelector(({ auth }) => auth.userInfo)
  const members = useSelector(({ schedule }) => schedule.departmentUsersInfo)
  const { reload } = useRecord(
    'members',
    () => dispatch(getDepartmentUserList({ hospital, branch })),
    '科室成员获取失败',
  )
  return { ...members, reload }
}
