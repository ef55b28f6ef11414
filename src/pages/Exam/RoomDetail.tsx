/*
 * Loads one battle room by the id in the route and lays it out as three cards: the room itself,
 * its rules and its members. useRecord runs the request, and its fields other than the record feed
 * the Notice that stands in until a room is there. Wording and colours for the status, the time
 * and the question type come from the helpers in battle, so this screen only arranges them.
 */
import dayjs from 'dayjs'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { InfoRow } from '@/components/InfoRow'
import { Notice } from '@/components/Notice'
import { Tag } from '@/components/Tag'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import type { ExamScreens, ScreenProps } from '@/routes/routes'
import { getBattleRoomDetail } from '@/services/battleRoom'
import { useDispatch } from '@/store'
import { battleTime, battleTypeName, roomStatuses } from './battle'
import { MemberPhoto } from './components/MemberPhoto'

/** The rules of a battle, and who takes part. */
export function RoomDetail({ route }: ScreenProps<ExamScreens, 'RoomDetail'>) {
  const { roomId } = route.params
  const dispatch = useDispatch()
  // The room's id identifies the record, the callback fetches it through the store, and the text
  // is the message for a failed load.
  const { record: room, ...loading } = useRecord(
    roomId,
    () => dispatch(getBattleRoomDetail(roomId)),
    '房间信息加载失败',
  )
  if (!room) return <Notice {...loading} gone="房间不存在" />

  // The default covers a room that comes without a member list: the heading then counts 0 and the
  // line for no participants shows.
  const { roomName, roomStatus, questionTag, questionCount, timeLimit, memberList = [] } = room
  // Without a roomStatus there is no entry to read. The optional chaining and the spread below
  // both accept that, so the Tag is merely left without text and colours.
  const status = roomStatus && roomStatuses[roomStatus]
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Card style={styles.card}>
        <View style={styles.row}>
          <Text style={styles.title}>{roomName}</Text>
          <Tag text={status?.text} {...status?.tag} />
        </View>
        <InfoRow label="对战时间" value={battleTime(room)} />
        <InfoRow label="练习题库" value={questionTag || '未设置'} />
        <InfoRow label="题目类型" value={battleTypeName(room)} />
      </Card>
      <Card style={styles.card}>
        <HomeSectionTitle label="对战规则" />
        <InfoRow label="题目数量" value={questionCount && `${questionCount}题`} />
        <InfoRow label="时长限制" value={timeLimit && `${timeLimit}分钟`} />
      </Card>
      <Card style={styles.card}>
        <HomeSectionTitle label={`参与人员 (${memberList.length})`} />
        {memberList.map((member, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: members have no ids
          <View key={place} style={styles.row}>
            <MemberPhoto member={member} size={36} />
            <Text numberOfLines={1} style={styles.name}>
              {member.userName || '匿名用户'}
            </Text>
            <Text style={styles.text}>
              {member.answerTime ? dayjs(member.answerTime).format('HH:mm:ss') : '未答题'}
            </Text>
          </View>
        ))}
        {!memberList.length && <Text style={styles.text}>暂无参与人员</Text>}
      </Card>
    </ScrollView>
  )
}

/**
 * A row is at least as high as a member's photo, 36. The name takes the width that is left and may
 * shrink to nothing, so a long one is cut to its single line rather than pushing the answer time
 * off the card.
 */
const styles = StyleSheet.create({
  content: { gap: 16, padding: 20 },
  card: { gap: 8 },
  row: { minHeight: 36, flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { ...theme.text.title, flex: 1, color: theme.black, fontWeight: 'bold' },
  name: { ...theme.text.normal, flex: 1, minWidth: 0, color: theme.black },
  text: { ...theme.text.small, color: theme.slate },
})
