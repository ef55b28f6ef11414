import { useRecord } from '@/hooks/useRecord'
import { findUser } from '@/services/auth'
import {
  getDepartmentUserList,
  getIsScheduleAdmin,
  getSetDetail,
} from '@/services/schedule/department'
import { useDispatch, useSelector } from '@/store'
import { loadShiftTypes } from './useShiftTypes'

/** What every screen here reads: who she is, and how her department works. */
export function useDepartment() {
  const dispatch = useDispatch()
  const userId = useSelector(({ auth }) => auth.userInfo.userId)
  return useRecord(
    userId,
    async () => {
      const user = await dispatch(findUser())
      // Now that she is known, this begins again under her name.
      if (!userId && user.userId) return undefined
      const { hospital, branch } = user
      await Promise.all([
        dispatch(getIsScheduleAdmin()),
        dispatch(getSetDetail()),
        dispatch(getDepartmentUserList({ hospital, branch })),
        dispatch(loadShiftTypes),
      ])
      return user
    },
    '排班信息加载失败',
  )
}
