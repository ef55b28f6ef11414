import { useRecord } from '@/hooks/useRecord'
import { findUser } from '@/services/auth/account'
import { getIsScheduleAdmin, getSetDetail } from '@/services/schedule/department'
import { useDispatch, useSelector } from '@/store'
import { withTimeout } from '@/utils/withTimeout'
import { loadMembers } from './useMembers'
import { loadShiftTypes } from './useShiftTypes'

/**
 * Loads what all screens of this feature read: the user, and the settings, members and shift types of her
 * department. Only the user is required. A screen that can't save without the rest loads it again itself.
 */
export function useDepartment() {
  const dispatch = useDispatch()
  const userId = useSelector(({ auth }) => auth.userInfo.userId)
  return useRecord(
    userId,
    async () => {
      const user = await dispatch(findUser())
      // The store has the `userId` now, so `useRecord` calls this again.
      if (!userId && user.userId) return undefined
      const rest = Promise.allSettled([
        dispatch(getIsScheduleAdmin()),
        dispatch(getSetDetail()),
        dispatch(loadMembers),
        dispatch(loadShiftTypes),
      ])
      await withTimeout<unknown>(rest, undefined)
      return user
    },
    '排班信息加载失败',
  )
}
