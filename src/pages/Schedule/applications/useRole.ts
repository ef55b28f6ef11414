import { useSelector } from '@/store'

/** What she is to an application that a head nurse decides about. */
export function useRole(userName?: string) {
  const isAdmin = useSelector(({ schedule }) => schedule.isAdmin)
  const ownName = useSelector(({ auth }) => auth.userInfo.userName)
  if (isAdmin) return 'approver'
  return userName === ownName ? 'applicant' : undefined
}
