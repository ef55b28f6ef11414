import { session } from '@/api/session'
import { useRecord } from '@/hooks/useRecord'
import { urlQuery } from '@/platform/webPage'
import type { PlusScreens } from '@/routes/routes'
import { getNurseCertificationInfo } from '@/services/plus/certification'
import { useDispatch, useSelector } from '@/store'
import { decodeText } from '@/utils/decodeText'

type Screen = keyof PlusScreens

/** The screens of a nurse who can apply, and of one who has applied or whose hospital has no home care. */
const APPLYING: Screen[] = ['Home', 'ApplyForm', 'ApprovalStatus', 'TaskComplate']
const WAITING: Screen[] = ['ApprovalStatus', 'ApplyForm', 'TaskComplate']

/** `NurseInfo` explains the statuses. */
const uncertifiedScreens: { [status in string]?: Screen[] } = {
  X: APPLYING,
  S: APPLYING,
  W: WAITING,
  N: WAITING,
  M: WAITING,
}

/** Whether a nurse whose certification has this status can open a screen. */
export const isOpen = (status: string | undefined, screen: Screen) =>
  uncertifiedScreens[status ?? '']?.includes(screen) ?? !['Home', 'ApprovalStatus'].includes(screen)

/** The user whom the link that opened the app is about. */
const { person } = session
export const isLinkForUser = () => session.person === person
const link = (): typeof urlQuery => (isLinkForUser() ? urlQuery : {})

/**
 * The status of the nurse's certification, and why it was refused. The link that opened the app may contain
 * both. Its reason replaces the server's reason. Its status is only used if the server returns none.
 */
export function useCertification(): { status?: string; reason?: string } {
  const status = useSelector(({ plus }) => plus.info.nurseVerifyStatus || link().status)
  const reason = useSelector(({ plus }) => decodeText(link().reason) || plus.info.nurseVerifyReason)
  return { status, reason }
}

/** Loads the certification for the screens of home care. If the store already has it, they open at once. */
export function useNurse() {
  const dispatch = useDispatch()
  const { status } = useCertification()
  const isKnown = useSelector(({ plus }) => !!plus.info.id)
  const { record, ...loading } = useRecord(
    'nurse',
    async () => (await dispatch(getNurseCertificationInfo())) ?? {},
  )
  const isThere = isKnown || !!record
  return {
    ...loading,
    record: isThere,
    isOpen: (screen: Screen) => !isThere || isOpen(status, screen),
  }
}
