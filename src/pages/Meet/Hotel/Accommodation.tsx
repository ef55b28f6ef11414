import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { Empty } from '@/components/Empty'
import { Icon } from '@/components/Icon'
import { InfoRow } from '@/components/InfoRow'
import { Notice } from '@/components/Notice'
import { SafeHtml } from '@/components/SafeHtml'
import { useShownFailure } from '@/components/shownFailures'
import { toast } from '@/components/Toast/toasts'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import { openLink } from '@/routes/links'
import type { MeetScreens, ScreenProps } from '@/routes/routes'
import { getHotelBaseList } from '@/services/meet/hotels'
import { getMeetInfo } from '@/services/meet/meeting'
import type { BookedRoom, MeetHotel } from '@/services/meet/types'
import { useDispatch } from '@/store'
import { HotelHead } from './HotelHead'
import { isBookable, roomName } from './rooms'
import { useRooms } from './useRooms'

export function Accommodation({ route, navigation }: ScreenProps<MeetScreens, 'Accommodation'>) {
  const { id } = route.params
  const dispatch = useDispatch()
  const { record: meeting } = useRecord(id, () => dispatch(getMeetInfo(id)))
  const { record: booked, ...loadingRooms } = useRooms(id)
  const { record: hotels, ...loading } = useRecord(
    id,
    () => dispatch(getHotelBaseList(id)),
    '酒店加载失败',
  )

  async function open(hotel: MeetHotel) {
    const { thirdUrl, openDate, endDate } = hotel
    if (thirdUrl) {
      if (!(await openLink(thirdUrl))) toast.show('网页无法打开')
    } else if (isBookable(hotel)) {
      navigation.navigate('AccommodationDetails', { id, hotelId: hotel.id })
    } else {
      const dates = openDate && endDate ? `\n${openDate} 至 ${endDate}` : ''
      toast.show(`不在预订时间范围内${dates}`)
    }
  }

  /** Also loads the booked rooms. If they were missing, the user could think that she has no room yet. */
  function retry() {
    loading.reload()
    loadingRooms.reload()
  }
  // One message is enough for both.
  useShownFailure(hotels ? undefined : loadingRooms.failure)
  if (!hotels) return <Notice {...loading} reload={retry} />
  const notice = hotels.find(({ meetNotice }) => meetNotice)?.meetNotice
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Text role="heading" style={styles.name}>
        {meeting?.meetName}
      </Text>
      {notice && <SafeHtml html={notice} />}
      {!!booked?.rooms.length && <BookedRooms rooms={booked.rooms} hotels={hotels} />}
      {hotels.map((hotel) => (
        <Touch key={hotel.id} role="link" onPress={() => void open(hotel)}>
          <Card style={styles.hotel}>
            <Icon name="location" color={theme.primaryColor} />
            <HotelHead name={hotel.hotelName} />
            <Icon name="forward" size={16} color={theme.grey} />
          </Card>
        </Touch>
      ))}
      {!hotels.length && <Empty />}
      {/* At the end, so that the hotels stay in place if she has no room yet. */}
      {!booked && loadingRooms.failure && (
        <View>
          <Text style={styles.booked}>已预订酒店订单信息：</Text>
          <Notice isSmall {...loadingRooms} />
        </View>
      )}
    </ScrollView>
  )
}

const BookedRooms = ({ rooms, hotels }: { rooms: BookedRoom[]; hotels: MeetHotel[] }) => (
  <>
    <Text style={styles.booked}>已预订酒店订单信息：</Text>
    {rooms.map((room) => {
      const hotel = hotels.find(({ id }) => id === room.hotelId)
      return (
        <Card
          key={[room.hotelId, room.roomType, room.inDate, room.userName].join()}
          style={styles.room}
        >
          <InfoRow label="酒店名称" value={room.hotelName} />
          <InfoRow label="房间类型" value={roomName(room.roomType, hotel)} />
          <InfoRow label="入住时间" value={room.inDate} />
          <InfoRow label="离店时间" value={room.outDate} />
          <InfoRow label="入住用户" value={room.userName} />
          <InfoRow label="联系电话" value={room.cellPhone} />
        </Card>
      )
    })}
  </>
)

const styles = StyleSheet.create({
  content: { gap: 12, padding: 20 },
  name: {
    ...theme.text.title,
    minHeight: theme.text.title.lineHeight,
    color: theme.black,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  booked: { ...theme.text.normal, color: theme.red },
  room: { gap: 4 },
  hotel: { flexDirection: 'row', alignItems: 'center', gap: 12 },
})
