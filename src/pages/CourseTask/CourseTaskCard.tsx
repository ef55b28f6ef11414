import { StyleSheet, Text, View } from 'react-native'
import { InfoRow } from '@/components/InfoRow'
import { ListCard } from '@/components/ListCard'
import { Tag } from '@/components/Tag'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import type { CourseTask } from '@/services/task'
import { splitByComma } from './splitByComma'

/** Opens the course of a task, or a list of its courses if there are several. */
export function CourseTaskCard({ task }: { task: CourseTask }) {
  const { id: courseTaskId, taskName, courseFid = '', courseName = '', remark } = task
  const { navigate } = useNavigation()
  const courseIds = splitByComma(courseFid)
  const [first, ...others] = splitByComma(courseName)
  const isPublished = task.publishStatus === 'Y'

  function open() {
    const [id = '', second] = courseIds
    if (!second) {
      return navigate('Course', { screen: 'CourseDetail', params: { id, courseTaskId } })
    }
    const params = { courseIds: String(courseFid), courseNames: courseName, courseTaskId, taskName }
    navigate('CourseTask', { screen: 'CourseSelect', params })
  }

  return (
    <ListCard title={taskName} titleLines={2} onPress={courseIds.length ? open : undefined}>
      <InfoRow
        isSmall
        label="关联课程"
        value={others.length ? `${first}等${others.length + 1}个课程` : (first ?? '未关联课程')}
      />
      <InfoRow
        isSmall
        label="上线时间"
        value={`${dayOf(task.startTime)} - ${dayOf(task.endTime)}`}
      />
      {!!remark && <InfoRow isSmall label="备注" value={remark} />}
      <View style={styles.foot}>
        <View style={styles.status}>
          <Tag type={isPublished ? 'success' : 'info'} text={isPublished ? '已发布' : '未发布'} />
        </View>
        {courseIds.length > 0 && <Text style={styles.open}>查看课程</Text>}
      </View>
    </ListCard>
  )
}

/** Turns "2024-05-01 08:00:00" into "2024/05/01". */
const dayOf = (time = '') => time.split(' ')[0]?.replaceAll('-', '/')

const styles = StyleSheet.create({
  foot: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  status: { flex: 1, minWidth: 0 },
  open: { ...theme.text.small, color: theme.primaryColor },
})
