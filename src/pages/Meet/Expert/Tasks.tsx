import dayjs from 'dayjs'
import { StyleSheet, Text, View } from 'react-native'
import type { Failure } from '@/api/failure'
import { Badge } from '@/components/Badge'
import { Empty } from '@/components/Empty'
import { Icon } from '@/components/Icon'
import { IconLine } from '@/components/IconLine'
import { Notice } from '@/components/Notice'
import { theme } from '@/components/theme'
import type { ExpertTask } from '@/services/meet/types'

type TasksProps = {
  record?: ExpertTask[]
  isLoading: boolean
  failure?: Failure
  reload: () => void
}

const dateOf = ({ startTime = '' }: ExpertTask) => startTime.split(' ')[0] ?? ''

/** The talks of an expert, or the sessions that she chairs, grouped by day. */
export function Tasks({ record: tasks, ...loading }: TasksProps) {
  if (!tasks) return <Notice {...loading} isSmall />
  if (!tasks.length) return <Empty />
  const days = [...new Set(tasks.map(dateOf))]
  return days.map((day) => {
    const ofDay = tasks.filter((task) => dateOf(task) === day)
    return (
      <View key={day}>
        <View style={styles.day}>
          <Icon name="calendar" size={18} color={theme.primaryColor} />
          <Text style={styles.date}>{day}</Text>
          <Badge value={ofDay.length} />
        </View>
        {ofDay.map((task) => (
          <Task key={`${task.id}${task.startTime}`} {...task} />
        ))}
      </View>
    )
  })
}

const clock = (time?: string) => (time ? dayjs(time).format('HH:mm') : '')

function Task({ isLead, roleName, teachingTitle, unitName, ...task }: ExpertTask) {
  const { startTime, endTime, venueName, venueLocation } = task
  const isChair = isLead === 'Y'
  const topic = isChair ? `主讲：${unitName ?? ''}` : `题目：${teachingTitle}`
  return (
    <View style={styles.task}>
      <Text style={styles.role}>{isChair ? '主持任务' : `学术任务：${roleName ?? ''}`}</Text>
      <Text style={styles.venue}>{venueName}</Text>
      <IconLine icon="clock" text={`时间：${clock(startTime)} - ${clock(endTime)}`} />
      <IconLine icon="location" text={venueLocation && `地址：${venueLocation}`} />
      <IconLine icon="microphone" text={teachingTitle && topic} />
    </View>
  )
}

const styles = StyleSheet.create({
  day: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  date: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
  task: {
    gap: 4,
    marginBottom: 12,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: theme.line,
  },
  role: { ...theme.text.small, color: theme.slate },
  venue: { ...theme.text.normal, color: theme.black, fontWeight: 'bold' },
})
