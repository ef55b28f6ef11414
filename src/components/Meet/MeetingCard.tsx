/*
 * Shows a meeting as a card in a list, with its first picture, time, place, fee and status.
 * Pressing the card opens the detail page, which is given nothing but the id.
 */
import { StyleSheet, View } from 'react-native'
import { useNavigation } from '@/hooks/useNavigation'
import type { MeetInfo } from '@/services/meet/types'
import { IconLine } from '../IconLine'
import { ListCard } from '../ListCard'
import { Price } from '../Price'
import { highlightKeyword } from '../Search/highlightKeyword'
import { StatusTag } from './StatusTag'

/** `keyword` is the text that the user has searched for. It is highlighted. */
export function MeetingCard({ keyword, ...meeting }: MeetInfo & { keyword?: string }) {
  const { id, headPicUrl = '', meetName, startDate, location, money, meetStatus } = meeting
  const { navigate } = useNavigation()
  // `headPicUrl` holds addresses separated by commas: "a.png,b.png" gives "a.png". Without
  // pictures, splitting the empty text gives one empty text, so `src` is "" and not undefined.
  const [src] = headPicUrl.split(',')
  return (
    <ListCard
      title={highlightKeyword(keyword, meetName)}
      photo={{ src, icon: 'people' }}
      onPress={() => navigate('Meet', { screen: 'MeetDetail', params: { id } })}
    >
      <IconLine icon="clock" text={`时间：${startDate ?? ''}`} />
      <IconLine icon="location" text={`地址：${location ?? ''}`} />
      <View style={styles.foot}>
        <Price money={money} />
        <StatusTag status={meetStatus} />
      </View>
    </ListCard>
  )
}

const styles = StyleSheet.create({
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
