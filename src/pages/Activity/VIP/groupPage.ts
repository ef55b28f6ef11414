import { config } from '@/config'
import type { VipGroup } from '@/services/activity'

/** The page that invites others into the user's group, or into a new one if she has none. */
export function groupPage(configId: string, members: NonNullable<VipGroup['grouponJoinList']>) {
  const query = new URLSearchParams({
    grouponConfigId: configId,
    grouponId: members[0]?.grouponId ?? '',
  })
  return {
    title: 'Pelura双十一·全年会员限时打折',
    description: 'Pelura会员大拼团，单人9折，3人7折，大家赶快来抢购！',
    link: `${config.domain}/double/grouping?${query}`,
    picture: config.campaignShareUrl,
  }
}
