import { StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { IconLine } from '@/components/IconLine'
import { Photo } from '@/components/Photo'
import { Price } from '@/components/Price'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import type { MeetInfo } from '@/services/meet.types'
import { StatusTag } from './StatusTag'

export function MeetingCard(meeting: MeetInfo) {
  const { id, headPicUrl = '', meetName, startDate, location, money, meetStatus } = meeting
  const { navigate } = useNavigation()
  const [picture] = headPicUrl.split(',')
  return (
    <Touch
      role="link"
      onPress={() => navigate('Meet', { screen: 'MeetDetail', params: { id } })}
      style={styles.place}
    >
      <Card style={styles.card}>
        <Photo src={picture} icon="people" style={styles.picture} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {meetName}
          </Text>
          <IconLine icon="clock" text={`时间：${startDate ?? ''}`} />
          <IconLine icon="location" text={`地址：${location ?? ''}`} />
          <View style={styles.foot}>
            <Price money={money} />
            <StatusTag status={meetStatus} />
          </View>
        </View>
      </Card>
    </Touch>
  )
}

const styles = StyleSheet.create({
  place: { paddingHorizontal: 20, paddingVertical: 5 },
  card: { flexDirection: 'row', gap: 10, paddingHorizontal: 10, paddingVertical: 10 },
  picture: { width: 120, height: 68, borderRadius: 8 },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  name: { ...theme.text.normal, color: theme.black, fontWeight: 'bold' },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
