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
  /** The red packet that the user got for sharing. It can be spent as long as `isDelete` is "N". */
  share?: { id: string; isDelete: string }
}

/** Loads the current campaign and the user's red packet. */
export function useCampaign() {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(({ auth }) => !!auth.token)
  const activeId = useSelector(({ activity }) => activity.courseActivityId)

  const { record, ...loading } = useRecord(
    'now',
    async () => {
      const [current] = (await dispatch(getActiveList())) ?? []
      // The page reads the number of unused courses from the store.
      if (isSignedIn) dispatch(getUnUsePackageCount()).catch(() => {})
      if (!current) return { packages: [] }
      const { id } = current
      return { id, packages: await dispatch(getPackageByActiveId(id)) }
    },
    '活动加载失败',
  )
  // This is a separate record: if it fails to load, the packages can still be bought.
  const share = useRecord(activeId, async () =>
    isSignedIn && activeId ? dispatch(getActiveShare(activeId)) : undefined,
  )

  const campaign: Campaign | undefined = record && { ...record, share: share.record }
  const reload = async () => void (await Promise.all([loading.reload(), share.reload()]))
  return { campaign, ...loading, reload }
}
