import { useRecord } from '@/hooks/useRecord'
import { findUser } from '@/services/auth/account'
import { getIsScheduleAdmin, getSetDetail } from '@/services/schedule/department'
import { useDispatch, useSelector } from '@/store'
import { withTimeout } from '@/utils/withTimeout'
import { loadMembers } from './useMembers'
import { loadShiftTypes } from './useShiftTypes'

/**
 * What every screen here reads: who she is, and how her department works. Only the first is needed
 * everywhere. A screen that saves something on top of the rest asks for it itself, where it is missing.
 */
export function useDepartment() {
  const dispatch = useDispatch()
  const userId = useSelector(({ auth }) => auth.userInfo.userId)
  return useRecord(
    userId,
    async () => {
      const user = await dispatch(findUser())
      // Now that she is known, this begins again under her name.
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
