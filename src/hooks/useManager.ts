import { getIsManager } from '@/services/auth/account'
import { useDispatch, useSelector } from '@/store'
import { useProfileCompletion } from './useProfileCompletion'
import { useRecord } from './useRecord'

/**
 * Loads what the user manages in her hospital. A user without a hospital has no such record. Until her own record has
 * arrived, it is loading.
 */
export function useManager(failureText = '管理权限查询失败') {
  const dispatch = useDispatch()
  const complete = useProfileCompletion()
  const { token, isUserKnown, userInfo } = useSelector(({ auth }) => auth)
  const { userId, userName, hospitalId } = userInfo
  const hasHospital = !!hospitalId && !!userName
  const manager = useRecord(
    hasHospital ? userId : '',
    async () => (hasHospital ? dispatch(getIsManager()).catch(complete) : undefined),
    failureText,
  )
  return token && !isUserKnown ? { ...manager, isLoading: true } : manager
}
