import { StyleSheet, Text } from 'react-native'
import { Card } from '@/components/Card'
import { InfoRow } from '@/components/InfoRow'
import { theme } from '@/components/theme'
import type { HotelChoice } from '@/services/meet/types'
import { dayText } from './dayText'
import { nightsOf } from './rooms'

export const StayCard = ({ choice }: { choice: HotelChoice }) => (
  <Card style={styles.card}>
    <InfoRow label="入住" value={dayText(choice.inDate)} />
    <InfoRow label="退房" value={dayText(choice.outDate)} />
    <Text style={styles.nights}>共{nightsOf(choice)}晚</Text>
    <InfoRow label="酒店名称" value={choice.hotelName} />
    <InfoRow label="房型类别" value={choice.roomTypes} />
    <InfoRow label="房间数量" value={choice.selectItem} />
  </Card>
)

const styles = StyleSheet.create({
  card: { gap: 6 },
  nights: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
})
