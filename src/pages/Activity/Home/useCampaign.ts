import { useRecord } from '@/hooks/useRecord'
import {
  getActiveList,
  getActiveShare,
  getPackageByActiveId,
  getUnUsePackageCount,
  type PayOption,
} from '@/services/activity'
import { useDispatch, useSelector } from '@/store'

export type Campaign = {
  id?: string
  packages: PayOption[]
  /** What she has earned by sharing: her red packet, until it is spent. */
  share?: { id: string; isDelete: string }
}

/** The campaign that is on now, and what is hers in it. */
export function useCampaign() {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(({ auth }) => !!auth.token)

  return useRecord(
    'now',
    async (): Promise<Campaign> => {
      const [current] = (await dispatch(getActiveList())) ?? []
      if (isSignedIn) dispatch(getUnUsePackageCount()).catch(() => {})
      if (!current) return { packages: [] }
      const { id } = current
      const [packages, share] = await Promise.all([
        dispatch(getPackageByActiveId(id)),
        isSignedIn ? dispatch(getActiveShare(id)) : undefined,
      ])
      return { id, packages, share }
    },
    '活动加载失败',
  )
}
