import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { Notice } from '@/components/Notice'
import type { MeetScreens, ScreenProps } from '@/routes/routes'
import type { HotelChoice } from '@/services/meet/types'
import { useSelector } from '@/store'
import { HotelOrder } from './HotelOrder'
import { useRooms } from './useRooms'

export function AccommodationOrder({
  route,
  navigation,
}: ScreenProps<MeetScreens, 'AccommodationOrder'>) {
  const { id } = route.params
  const chosen = useSelector(({ meet }) => meet.orderinfo)
  // After a reload, the choice is read from the device. WeChat's browser reloads the page for each payment.
  const { record: saved, ...loading } = useRooms(id)
  const choice = chosen.meetId === id ? (chosen as HotelChoice) : saved?.choice
  const hasNone = !!saved && !choice

  const showRooms = useCallback(() => navigation.popTo('Accommodation', { id }), [navigation, id])
  useFocusEffect(
    useCallback(() => {
      if (hasNone) showRooms()
    }, [hasNone, showRooms]),
  )

  return choice ? <HotelOrder choice={choice} showRooms={showRooms} /> : <Notice {...loading} />
}
