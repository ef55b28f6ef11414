import { StyleSheet, Text, View } from 'react-native'
import { InfoRow } from '@/components/InfoRow'
import { ListCard } from '@/components/ListCard'
import { ProgressBar } from '@/components/ProgressBar'
import { Tag } from '@/components/Tag'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import type { Task } from '@/services/task'
import { percentOf } from './percentOf'

export function TaskLongCard({ task }: { task: Task }) {
  const { targetId, name, branchName, courseNum, startDate = '', endDate = '' } = task
  const { navigate } = useNavigation()
  const percent = percentOf(task)
  return (
    <ListCard
      title={name}
      onPress={() => navigate('Task', { screen: 'TaskDetail', params: { targetId } })}
    >
      <View style={styles.row}>
        <Text style={styles.text}>课程总节数：{courseNum ?? 0}节</Text>
        {percent === 100 ? (
          <Text style={styles.text}>已完成</Text>
        ) : (
          <>
            <ProgressBar percent={percent / 100} style={styles.bar} />
            <Text style={styles.percent}>{percent}%</Text>
          </>
        )}
      </View>
      <InfoRow
        isSmall
        label="任务时间"
        value={`${startDate} - ${endDate}`.replaceAll(/\b-\b/g, '/')}
      />
      <View style={styles.row}>
        <View style={styles.source}>
          <Tag text={branchName && `来源：${branchName}`} type="success" />
        </View>
        <Text style={styles.percent}>查看详情</Text>
      </View>
    </ListCard>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { ...theme.text.small, color: theme.slate },
  bar: { flex: 1 },
  percent: { ...theme.text.small, color: theme.primaryColor },
  source: { flex: 1, minWidth: 0 },
})
