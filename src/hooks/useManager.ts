import { getIsManager } from '@/services/auth/account'
import { useDispatch, useSelector } from '@/store'
import { useCompletion } from './useCompletion'
import { useRecord } from './useRecord'

/**
 * What the user manages in her hospital, asked again each time the screen comes back. No record until
 * that is known, and none for users without a hospital.
 *
 *     const { record: manager } = useManager()
 */
export function useManager(failureText = '管理权限查询失败') {
  const dispatch = useDispatch()
  const complete = useCompletion()
  const { userId, userName, hospitalId } = useSelector(({ auth }) => auth.userInfo)
  const hasHospital = !!hospitalId && !!userName
  return useRecord(
    hasHospital ? userId : '',
    async () => (hasHospital ? dispatch(getIsManager()).catch(complete) : undefined),
    failureText,
  )
}
