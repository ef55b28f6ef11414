/*
 * Chooses the view for the current tab and hands it its part of the opened webcast. Banners and
 * booths report a tap through the same `onOpen`, so the page can show either in one sheet.
 */
import { Empty } from '@/components/Empty'
import type { AdvertItem } from '@/services/live/webcasts'
import { ChatRoom } from './Comments/ChatRoom'
import type { Room } from './Comments/useRoom'
import { WebcastContentView } from './ContentView'
import { WebcastIntroduce } from './Introduce'
import { WebcastBooths } from './Sponsor'
import { Tab, type TabValue } from './tabs'
import type { OpenedWebcast } from './useWebcast'

type TabContentProps = {
  tab: TabValue
  opened: OpenedWebcast
  room: Room
  onOpen: (item: AdvertItem) => void
}

export function TabContent({ tab, opened, room, onOpen }: TabContentProps) {
  const { webcast, advert } = opened
  // There is no default, so a new value in `Tab` needs a case here.
  switch (tab) {
    case Tab.CHAT:
      // While a gate stands, the page keeps the room inactive, so there is no chat to show.
      return opened.gate ? <Empty white /> : <ChatRoom room={room} />
    case Tab.INTRODUCTION:
      return <WebcastIntroduce webcast={webcast} banners={advert?.binnerList} onOpen={onOpen} />
    case Tab.PROGRAMME:
      return <WebcastContentView content={webcast.liveContent ?? ''} />
    case Tab.SPONSORS:
      return <WebcastContentView content={webcast.sponsorUrl ?? ''} />
    case Tab.BOOTHS:
      return <WebcastBooths liveId={webcast.id} booths={advert?.infoList} onOpen={onOpen} />
  }
}
