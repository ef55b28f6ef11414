import { isRefused } from '@/api/failure'
import type { NoticeProps } from '@/components/Notice'
import { useRecord } from '@/hooks/useRecord'
import {
  getActiveList,
  getActiveShare,
  getPackageByActiveId,
  getUnUsePackageCount,
  type PayOption,
  type RedPacket,
} from '@/services/activity'
import { useDispatch, useSelector } from '@/store'

export type Campaign = { id?: string; packages: PayOption[] }

/** The record is empty if the user has no red packet, and missing as long as that isn't known. */
export type RedPacketRecord = NoticeProps & { record?: Partial<RedPacket> }

/** Loads the current campaign, the user's red packet, and how many paid courses she can still choose. */
export function useCampaign() {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(({ auth }) => !!auth.token)
  const activeId = useSelector(({ activity }) => activity.courseActivityId)

  const { record: campaign, ...loading } = useRecord<Campaign>(
    'now',
    async () => {
      const [current] = (await dispatch(getActiveList())) ?? []
      if (!current) return { packages: [] }
      const { id } = current
      return { id, packages: await dispatch(getPackageByActiveId(id)) }
    },
    '活动加载失败',
  )
  // These are separate records: if one of them fails to load, the packages can still be bought.
  const redPacket = useRecord<Partial<RedPacket>>(activeId, async () => {
    if (!isSignedIn || !activeId) return {}
    return (await dispatch(getActiveShare(activeId)).catch(noneIfRefused)) ?? {}
  })
  const { record: credits, ...count } = useRecord('credits', async () =>
    isSignedIn ? dispatch(getUnUsePackageCount()) : 0,
  )

  const parts = [loading, redPacket, count]
  const reload = async () => void (await Promise.all(parts.map((part) => part.reload())))
  return { campaign, redPacket, credits, ...loading, reload }
}

function noneIfRefused(reason: unknown): undefined {
  if (!isRefused(reason)) throw reason
}
