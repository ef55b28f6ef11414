import dayjs from 'dayjs'
import { useState } from 'react'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { BottomBar } from '@/components/BottomBar'
import { Button } from '@/components/Button'
import { Card } from '@/components/Card'
import { IconLine } from '@/components/IconLine'
import { Notice } from '@/components/Notice'
import { toast } from '@/components/Toast/toasts'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import type { MeetScreens, ScreenProps } from '@/routes/routes'
import { getHotelBaseList, setOrderinfoParams } from '@/services/meet/hotels'
import type { MeetHotel, RoomType } from '@/services/meet/types'
import { useDispatch } from '@/store'
import { HotelHead } from './HotelHead'
import { RoomCard } from './RoomCard'
import { isOver, nightsOf, obstacleOf, type Room, roomsOf, STAY_OVER } from './rooms'
import { StayDates } from './StayDates'
import { readChoice, saveChoice } from './useRooms'

/** Lets the user choose the days and the type of room in one hotel. */
export function AccommodationDetails({
  route,
  navigation,
}: ScreenProps<MeetScreens, 'AccommodationDetails'>) {
  const { id: meetId, hotelId: routeHotelId, select } = route.params
  const dispatch = useDispatch()

  async function load(shown?: MeetHotel) {
    const hotels = await dispatch(getHotelBaseList(meetId))
    // The list may have changed since the first request, so the shown hotel is found by its id.
    const wanted = routeHotelId ?? shown?.id
    return wanted ? hotels.find(({ id }) => id === wanted) : hotels[Number(select)]
  }
  const { record: hotel, ...loading } = useRecord<MeetHotel | undefined>(
    routeHotelId ?? `#${select}`,
    load,
    '酒店加载失败',
  )
  const { record: savedChoice } = useRecord(meetId, () => readChoice(meetId))
  const isSameHotel = savedChoice?.hotelId === hotel?.id
  const earlier = isSameHotel ? savedChoice : undefined
  const [days, setDays] = useState<{ inDate?: string; outDate?: string }>({})
  const [chosen, choose] = useState<RoomType>()
  const stay = { inDate: earlier?.inDate, outDate: earlier?.outDate, ...days }
  const roomType = chosen ?? earlier?.roomType
  if (!hotel) return <Notice {...loading} gone="酒店不存在" />

  const { id: hotelId, hotelName } = hotel
  const rooms = roomsOf(hotel)
  const room = rooms.find((one) => one.roomType === roomType && !obstacleOf(one))
  const totalPrice = (room?.price ?? 0) * nightsOf(stay)

  function press(one: Room) {
    const obstacle = obstacleOf(one)
    if (obstacle) toast.show(obstacle)
    else choose(one.roomType)
  }

  function changeDays(day: typeof days) {
    setDays({ ...days, ...day })
    saveChoice({ meetId, hotelId, roomType, ...stay, ...day, guest: savedChoice?.guest })
  }

  function book() {
    const { inDate, outDate } = stay
    if (!room) return toast.show('请先选择')
    if (!inDate || !outDate) return toast.show('请选择入住和退房日期')
    if (isOver(stay)) {
      setDays({ inDate: undefined, outDate: undefined })
      return toast.show(STAY_OVER)
    }
    if (!dayjs(outDate).isAfter(inDate)) return toast.show('退房日期需大于入住日期')
    const choice = {
      meetId,
      hotelId,
      hotelName,
      roomType: room.roomType,
      roomTypes: room.name,
      selectItem: '1',
      inDate,
      outDate,
      totalPrice,
      guest: savedChoice?.guest,
    }
    dispatch(setOrderinfoParams(choice))
    saveChoice(choice)
    navigation.navigate('AccommodationOrder', { id: meetId })
  }

  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <Card style={styles.hotel}>
          <HotelHead name={hotelName} />
          <IconLine icon="location" text={hotel.hotelLocation} />
        </Card>
        <StayDates hotel={hotel} stay={stay} onChange={changeDays} />
        {rooms.map((one) => (
          <RoomCard
            key={one.roomType}
            room={one}
            stay={stay}
            isChosen={one === room}
            onPress={() => press(one)}
          />
        ))}
      </ScrollView>
      <BottomBar>
        <Text style={styles.price}>
          {room ? `应付：${totalPrice ? `￥${totalPrice.toFixed(2)}` : '-'}` : '请选择上面的房型'}
        </Text>
        <Button type="primary" label="立即预订" style={styles.button} onPress={book} />
      </BottomBar>
    </>
  )
}

const styles = StyleSheet.create({
  content: { gap: 12, padding: 20 },
  hotel: { gap: 8 },
  price: { ...theme.text.large, flex: 1, color: theme.black },
  button: { width: '40%' },
})
