import { StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { GradientBackground } from '@/components/GradientBackground'
import { Drawing } from '@/components/Icon/Drawing'
import { Notice, type NoticeProps } from '@/components/Notice'
import { Tag } from '@/components/Tag'
import { theme } from '@/components/theme'
import type { TaskInfo } from '@/services/task'
import { percentOf } from './percentOf'

type TaskDetailHeaderProps = NoticeProps & { taskInfo?: TaskInfo }

export const TaskDetailHeader = ({ taskInfo, ...loading }: TaskDetailHeaderProps) => (
  <>
    <GradientBackground style={styles.band} />
    <Card style={styles.card}>
      {taskInfo ? <Progress task={taskInfo} /> : <Notice {...loading} isSmall />}
    </Card>
  </>
)

function Progress({ task }: { task: TaskInfo }) {
  const { name, branchName, courseNum, finishCourseNum } = task
  const percent = percentOf(task)
  return (
    <>
      <View style={styles.row}>
        <Text role="heading" numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Tag text={branchName} type="success" />
      </View>
      <View accessible style={styles.gauge}>
        <Drawing svg={gauge(percent)} width={200} height={104} />
        <View style={styles.figure}>
          <Text style={styles.label}>课程完成</Text>
          <Text style={styles.percent}>{percent}%</Text>
        </View>
      </View>
      <View style={[styles.row, styles.counts]}>
        <Tag text={`课程总数：${courseNum ?? 0}节`} />
        <Tag text={`完成课程：${finishCourseNum ?? 0}节`} />
      </View>
    </>
  )
}

const ARC = 'd="M10 98a90 90 0 0 1 180 0" pathLength="100"'

/** Draws a half ring that fills from the left, with a dot at the end of the filled part. */
function gauge(percent: number) {
  const angle = Math.PI * (1 - percent / 100)
  const [x, y] = [100 + 90 * Math.cos(angle), 98 - 90 * Math.sin(angle)]
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 108" fill="none" stroke-width="10" stroke-linecap="round">
    <path ${ARC} stroke="#E3F7F7"/>
    <path ${ARC} stroke="#00CBCB" stroke-dasharray="${percent} 200"/>
    <circle cx="${x}" cy="${y}" r="7" fill="#fff" stroke="#00CBCB" stroke-width="5"/>
  </svg>`
}

const styles = StyleSheet.create({
  band: { height: 110 },
  // Keeps its height while the task is missing, so that the list below doesn't move when it arrives.
  card: {
    minHeight: 206,
    justifyContent: 'center',
    gap: 14,
    marginTop: -100,
    marginHorizontal: 20,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { ...theme.text.large, flex: 1, minWidth: '50%', color: theme.black, fontWeight: 'bold' },
  gauge: { alignItems: 'center' },
  figure: { position: 'absolute', bottom: 0, alignItems: 'center' },
  label: { ...theme.text.small, color: theme.slate },
  percent: { ...theme.text.huge, color: theme.primaryColor, fontWeight: 'bold' },
  counts: { justifyContent: 'center' },
})
