import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { InfoRow } from '@/components/InfoRow'
import { ListCard } from '@/components/ListCard'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import type { BattleRoomRecord } from '@/services/battleRoom'
import { battleTime, battleTypeName, roomStatuses } from '../battle'
import { useBattle } from './useBattle'

export function RoomCard({ room }: { room: BattleRoomRecord }) {
  const { id: roomId, roomName = '', roomStatus, currentMembers, questionCount, testPaperId } = room
  const { navigate } = useNavigation()
  const { share, start, resume, isBusy } = useBattle(room)
  const status = roomStatus && roomStatuses[roomStatus]
  const open = (screen: 'RoomDetail' | 'Ranking') =>
    navigate('Exam', { screen, params: { roomId } })

  const rankingButton = { label: '查看排行', onPress: () => open('Ranking') }
  const startButton = { label: '开启答题', onPress: start }
  const resumeButton = testPaperId ? { label: '继续答题', onPress: resume } : startButton
  const [aside, main] = {
    WAITING: [{ label: '分享邀请', onPress: share }, startButton],
    IN_PROGRESS: [rankingButton, resumeButton],
    FINISHED: [rankingButton, { label: '查看详情', onPress: () => open('RoomDetail') }],
    none: [],
  }[status && roomStatus ? roomStatus : 'none']

  return (
    <ListCard
      title={`${roomName}[${battleTypeName(room)}]`}
      aside={status && <Text style={{ color: status.color }}>{status.text}</Text>}
      onPress={() => open('RoomDetail')}
      foot={
        <View style={styles.foot}>
          <Text style={styles.text}>题数：{questionCount ? `${questionCount}道题` : '-'}</Text>
          {aside && <Button size="mini" style={styles.button} {...aside} />}
          {main && (
            <Button type="primary" size="mini" style={styles.button} disabled={isBusy} {...main} />
          )}
        </View>
      }
    >
      <InfoRow isSmall label="练习时间" value={battleTime(room)} />
      <InfoRow isSmall label="参与人员" value={`${currentMembers || 1}人`} />
    </ListCard>
  )
}

const styles = StyleSheet.create({
  foot: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: { ...theme.text.small, flex: 1, color: theme.slate },
  button: { width: 76 },
})
