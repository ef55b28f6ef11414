import { useRecord } from '@/hooks/useRecord'
import type { Thunk } from '@/services/request'
import { getDepartmentUserList } from '@/services/schedule/department'
import { useDispatch, useSelector } from '@/store'

export const loadMembers: Thunk<Promise<unknown>> = (dispatch, getState) => {
  const { hospital, branch } = getState().auth.userInfo
  return dispatch(getDepartmentUserList({ hospital, branch }))
}

/** The department's members, in the order that the head nurse has chosen. */
export function useMembers() {
  const dispatch = useDispatch()
  const members = useSelector(({ schedule }) => schedule.departmentUsersInfo)
  const { record: _, ...loading } = useRecord(
    'members',
    () => dispatch(loadMembers),
    '科室成员获取失败',
  )
  return { ...members, loading }
}
