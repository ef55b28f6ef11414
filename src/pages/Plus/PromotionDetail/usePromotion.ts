/*
 * Gathers the data of the promotion page: the user's name, the totals, the QR code and the
 * hospital's gift. Each of the last three is a record of its own, so one can show before the
 * others have loaded.
 */
import { useKnownUser } from '@/hooks/useKnownUser'
import { useRecord } from '@/hooks/useRecord'
import { getPromotionSummary } from '@/services/plus/promotion'
import { getHospitalRedPacket, getMiniProgramShareLink, redPacketTerms } from '@/services/user'
import { useDispatch, useSelector } from '@/store'
import { toImageUri } from './toImageUri'

/** `redPacket` is what the nurse's hospital gives to new customers, in yuan. */
export function usePromotion() {
  const dispatch = useDispatch()
  const { isKnown, ...userLoading } = useKnownUser()
  const user = useSelector(({ auth }) => auth.userInfo)
  const id = String(user.userId || user.id || '').trim()
  const summary = useRecord('summary', async () => (await dispatch(getPromotionSummary())) ?? {})
  // The key contains the ID, so the code belongs to one user. Without an ID no request is sent.
  const code = useRecord(`code ${id}`, async () =>
    id ? toImageUri(await dispatch(getMiniProgramShareLink(id))) : '',
  )
  const { record: redPacket = 0 } = useRecord('gift', async () => {
    const gift = await dispatch(getHospitalRedPacket())
    // An amount that isn't a number gives NaN, which becomes 0 and hides the offer on the poster.
    return gift ? Number(redPacketTerms(gift).fixedMoney) || 0 : 0
  })

  /** Loads the numbers again, but the QR code only if it is missing. */
  const reload = () => Promise.all([summary.reload(), code.record || code.reload()])
  return {
    name: isKnown ? user.nickname || user.userName || '护士' : '--',
    summary: summary.record,
    code: isKnown ? code : { ...userLoading, record: undefined },
    redPacket,
    reload,
  }
}
