import { useRecord } from '@/hooks/useRecord'
import { findUser } from '@/services/auth/account'
import { useDispatch, useSelector } from '@/store'
import { withTimeout } from '@/utils/withTimeout'
import { PARTS } from './useMissing'

/**
 * Loads what all screens of this feature read: the user, and the `PARTS` of her department. Only the user is
 * required. A screen that needs a part calls `useMissing`, which asks for it again.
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
      const rest = Promise.allSettled(Object.values(PARTS).map(({ load }) => dispatch(load)))
      await withTimeout<unknown>(rest, undefined)
      return user
    },
    '排班信息加载失败',
    { asksOnce: true },
  )
}
