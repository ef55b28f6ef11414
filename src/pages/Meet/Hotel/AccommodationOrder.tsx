import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { Notice } from '@/components/Notice'
import type { MeetScreens, ScreenProps } from '@/routes/routes'
import type { HotelChoice } from '@/services/meet/types'
import { useSelector } from '@/store'
import { HotelOrder } from './HotelOrder'
import { useRooms } from './useRooms'

/** Books and pays the room that was chosen for this meeting. */
export function AccommodationOrder({
  route,
  navigation,
}: ScreenProps<MeetScreens, 'AccommodationOrder'>) {
  const { id } = route.params
  const chosen = useSelector(({ meet }) => meet.orderinfo)
  // After a reload, and WeChat's browser loads the page anew for each payment, the device knows it.
  const { record: known, ...loading } = useRooms(id)
  const choice = chosen.meetId === id ? (chosen as HotelChoice) : known?.choice
  const hasNone = !!known && !choice

  const showRooms = useCallback(() => navigation.popTo('Accommodation', { id }), [navigation, id])
  useFocusEffect(
    useCallback(() => {
      if (hasNone) showRooms()
    }, [hasNone, showRooms]),
  )

  return choice ? <HotelOrder choice={choice} showRooms={showRooms} /> : <Notice {...loading} />
}
