import { config } from '@/config'
import type { OpenedWebcast } from './useWebcast'

export const Tab = { CHAT: 1, INTRODUCTION: 2, PROGRAMME: 3, SPONSORS: 4, BOOTHS: 5 } as const
export type TabValue = (typeof Tab)[keyof typeof Tab]

const chat = { label: '互动', value: Tab.CHAT }
const programme = [
  { label: '介绍', value: Tab.INTRODUCTION },
  { label: '日程', value: Tab.PROGRAMME },
]

/** The tabs of a webcast. The first one is open at the beginning. */
export function tabsOf(opened?: OpenedWebcast): { label: string; value: TabValue }[] {
  const { webcast, advert } = opened ?? {}
  // One congress shows an exhibition in the tab for booths, and this tab comes first.
  if (webcast?.id && webcast.id === config.featuredLiveId) {
    return [{ label: '神经简史', value: Tab.BOOTHS }, ...programme, chat]
  }
  return [
    chat,
    ...programme,
    ...(webcast?.sponsorUrl ? [{ label: '支持单位', value: Tab.SPONSORS }] : []),
    ...(advert?.infoList?.length ? [{ label: '展位', value: Tab.BOOTHS }] : []),
  ]
}
