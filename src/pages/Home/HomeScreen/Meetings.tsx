/*
 * Shows meetings on the home screen as a strip of cards with picture, place, time and price. The
 * list and its loading state go through to `Section`, and a press on a card opens the meeting by
 * its id.
 */
import { StyleSheet, Text } from 'react-native'
import { Card } from '@/components/Card'
import { IconLine } from '@/components/IconLine'
import { Photo } from '@/components/Photo'
import { Price } from '@/components/Price'
import { Section, type SectionList, Strip } from '@/components/Section'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import type { MeetInfo } from '@/services/meet/types'

export function Meetings(list: SectionList<MeetInfo>) {
  const { navigate } = useNavigation()
  return (
    <Section title="会议培训" onMore={() => navigate('Home', { screen: 'Meeting' })} list={list}>
      {(meetings) => (
        <Strip>
          {meetings.map((meeting) => (
            <MeetingCard key={meeting.id} {...meeting} />
          ))}
        </Strip>
      )}
    </Section>
  )
}

function MeetingCard({ id, headPicUrl = '', meetName, location, startDate, money }: MeetInfo) {
  const { navigate } = useNavigation()
  // The field may hold several addresses separated by commas, and the card shows the first:
  // 'a.jpg,b.jpg' gives 'a.jpg'. A missing field gives an empty text.
  const [picture] = headPicUrl.split(',')
  // Place and time get their labels only if there is a value. Otherwise a card could read
  // "地址：undefined".
  return (
    <Touch role="link" onPress={() => navigate('Meet', { screen: 'MeetDetail', params: { id } })}>
      <Card style={styles.card}>
        <Photo src={picture} icon="people" style={styles.picture} />
        <Text numberOfLines={1} style={styles.name}>
          {meetName}
        </Text>
        <IconLine icon="location" text={location && `地址：${location}`} />
        <IconLine icon="clock" text={startDate && `时间：${startDate}`} />
        <Price money={money} />
      </Card>
    </Touch>
  )
}

/**
 * The picture fills the card between its paddings: 200 - 2 * 10 = 180. A height of 101 makes it
 * about 16:9.
 */
const styles = StyleSheet.create({
  card: { width: 200, gap: 4, paddingHorizontal: 10, paddingVertical: 10 },
  picture: { width: 180, height: 101, marginBottom: 2, borderRadius: 8 },
  name: { ...theme.text.normal, color: theme.black, fontWeight: 'bold' },
})
