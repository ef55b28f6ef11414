import { getIsManager } from '@/services/auth/account'
import { useDispatch, useSelector } from '@/store'
import { useProfileCompletion } from './useProfileCompletion'
import { useRecord } from './useRecord'

/** Loads what the user manages in her hospital. A user without a hospital has no such record. */
export function useManager(failureText = '管理权限查询失败') {
  const dispatch = useDispatch()
  const complete = useProfileCompletion()
  const { userId, userName, hospitalId } = useSelector(({ auth }) => auth.userInfo)
  const hasHospital = !!hospitalId && !!userName
  return useRecord(
    hasHospital ? userId : '',
    async () => (hasHospital ? dispatch(getIsManager()).catch(complete) : undefined),
    failureText,
  )
}
