import { useSelector } from '@/store'

/** The user's role in an application that a head nurse decides on. */
export function useRole(applicantName?: string) {
  const isAdmin = useSelector(({ schedule }) => schedule.isAdmin)
  const ownName = useSelector(({ auth }) => auth.userInfo.userName)
  if (isAdmin) return 'approver'
  return applicantName === ownName ? 'applicant' : undefined
}
