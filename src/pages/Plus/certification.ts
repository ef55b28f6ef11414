import { useRecord } from '@/hooks/useRecord'
import { urlQuery } from '@/platform/webPage'
import type { PlusScreens } from '@/routes/routes'
import { getNurseCertificationInfo } from '@/services/plus/certification'
import { useDispatch, useSelector } from '@/store'
import { decodeText } from '@/utils/decodeText'

type Screen = keyof PlusScreens

/** Of a nurse who may apply, and of one whose application is looked at or was refused. */
const APPLYING: Screen[] = ['Home', 'ApplyForm', 'ApprovalStatus', 'TaskComplate']
const WAITING: Screen[] = ['ApprovalStatus', 'ApplyForm', 'TaskComplate']

const beforeWork: { [status in string]?: Screen[] } = {
  X: APPLYING,
  S: APPLYING,
  W: WAITING,
  N: WAITING,
  M: WAITING,
}

/** Whether a nurse finds a screen, by how far her certification has come. */
export const isOpen = (status: string | undefined, screen: Screen) =>
  beforeWork[status ?? '']?.includes(screen) ?? !['Home', 'ApprovalStatus'].includes(screen)

/**
 * How far her certification has come, and why no further. The server knows how far, and a link to this
 * page may say more of the reason.
 */
export function useCertification(): { status?: string; reason?: string } {
  const { nurseVerifyStatus, nurseVerifyReason } = useSelector(({ plus }) => plus.info)
  return {
    status: nurseVerifyStatus || urlQuery.status,
    reason: decodeText(urlQuery.reason) || nurseVerifyReason,
  }
}

/** Every screen of home care reads her certificate. What is known from before doesn't keep her waiting. */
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
