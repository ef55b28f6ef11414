import dayjs from 'dayjs'
import { StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { Tag } from '@/components/Tag'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { nightsOf, type Room } from './rooms'

type RoomCardProps = {
  room: Room
  stay: { inDate?: string; outDate?: string }
  isChosen: boolean
  onPress: () => void
}

const short = (day: string) => dayjs(day).format('MM月DD日')

export function RoomCard({ room, stay, isChosen, onPress }: RoomCardProps) {
  const { name, desc, price, left } = room
  const { inDate, outDate } = stay
  const nights = nightsOf(stay)
  return (
    <Touch role="radio" aria-checked={isChosen} onPress={onPress}>
      <Card style={[styles.card, isChosen && styles.chosen, left <= 0 && styles.soldOut]}>
        <View style={styles.row}>
          <Tag type="warn" text={name} />
          <Text numberOfLines={1} style={styles.text}>
            {left > 0 ? desc : '已售完'}
          </Text>
          <Text style={styles.price}>{price === undefined ? '暂无价格' : `均￥${price}`}</Text>
        </View>
        {inDate && outDate && (
          <View style={styles.row}>
            <Text style={styles.text}>
              {short(inDate)} - {short(outDate)}
            </Text>
            <Text style={styles.nights}>{nights > 0 && `共${nights}晚`}</Text>
          </View>
        )}
      </Card>
    </Touch>
  )
}

const styles = StyleSheet.create({
  card: { gap: 8, borderWidth: 1, borderColor: 'transparent' },
  chosen: { borderColor: theme.warnColor },
  soldOut: { backgroundColor: '#F9E5E4' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { ...theme.text.small, flex: 1, minWidth: 0, color: theme.slate },
  price: { ...theme.text.large, flexShrink: 0, color: theme.red, fontWeight: 'bold' },
  nights: { ...theme.text.small, color: theme.black },
})
