import { isRefused } from '@/api/failure'
import { useSelector } from '@/store'
import { useMissing } from '../useMissing'

/** The user's role in an application that a head nurse decides on, and what is missing to know it. */
export function useRole(applicantName?: string) {
  const isAdmin = useSelector(({ schedule }) => schedule.isAdmin)
  const ownName = useSelector(({ auth }) => auth.userInfo.userName)
  const rights = useMissing('rights')
  const ownRole = applicantName === ownName ? 'applicant' : undefined
  // She can withdraw her own application even if the server refuses to tell her rights.
  const missing = ownRole && isRefused(rights?.failure) ? undefined : rights
  return { viewer: isAdmin ? 'approver' : ownRole, missing } as const
}
