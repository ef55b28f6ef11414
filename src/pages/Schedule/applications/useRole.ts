import { useSelector } from '@/store'
import { useMissing } from '../useMissing'

/** The user's role in an application that a head nurse decides on, and what is missing to know it. */
export function useRole(applicantName?: string) {
  const isAdmin = useSelector(({ schedule }) => schedule.isAdmin)
  const ownName = useSelector(({ auth }) => auth.userInfo.userName)
  const missing = useMissing('rights')
  const ownRole = applicantName === ownName ? 'applicant' : undefined
  return { viewer: isAdmin ? 'approver' : ownRole, missing } as const
}
