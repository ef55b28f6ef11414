import { useEffect } from 'react'
import type { MeetScreens, ScreenProps } from '@/navigation/routes'
import type { HotelChoice } from '@/services/meet/types'
import { useSelector } from '@/store'
import { HotelOrder } from './HotelOrder'

/** Books and pays the room that was chosen for this meeting. */
export function AccommodationOrder({
  route,
  navigation,
}: ScreenProps<MeetScreens, 'AccommodationOrder'>) {
  const { id } = route.params
  const choice = useSelector(({ meet }) => meet.orderinfo)
  const isChosen = choice.meetId === id

  function showRooms() {
    if (navigation.isFocused()) navigation.popTo('Accommodation', { id })
  }

  // After a reload nobody knows any more what she has chosen.
  useEffect(() => {
    if (!isChosen) navigation.popTo('Accommodation', { id })
  }, [isChosen, navigation, id])

  return isChosen ? <HotelOrder choice={choice as HotelChoice} showRooms={showRooms} /> : null
}
