/*
 * Shows a course as a card that opens its detail page, with the lecturer, the number of lessons
 * and learners, and a last line. That line is the caller's children or, if they are null or
 * undefined, the progress worked out from the finished lessons. `meetId` is only handed on to the
 * detail page.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useNavigation } from '@/hooks/useNavigation'
import type { CourseListItem } from '@/services/course/types'
import { IconLine } from '../IconLine'
import { ListCard } from '../ListCard'
import { ProgressBar } from '../ProgressBar'
import { theme } from '../theme'

type CourseLongCardProps = {
  course: CourseListItem
  /** The meeting that the course belongs to. */
  meetId?: string
  /** Shown in place of the progress, for example a price. */
  children?: ReactNode
}

/** A course with the user's progress. */
export function CourseLongCard({ course, meetId, children }: CourseLongCardProps) {
  const { id, courseMainPic, courseName, author, courseNum, subscribeCount } = course
  const { navigate } = useNavigation()
  return (
    <ListCard
      photo={{ src: courseMainPic, icon: 'book' }}
      title={courseName}
      onPress={() => navigate('Course', { screen: 'CourseDetail', params: { id, meetId } })}
    >
      <IconLine icon="user" text={author && `主讲：${author}`} />
      <IconLine icon="book" text={`课程：${courseNum ?? 0}节 | ${subscribeCount ?? 0}人学习`} />
      {children ?? <Progress percent={percentFinished(course)} />}
    </ListCard>
  )
}

/**
 * Exactly 100 switches from the bar to the text. The bar gets a fraction, the label the whole
 * percentage.
 */
const Progress = ({ percent }: { percent: number }) =>
  percent === 100 ? (
    <Text style={styles.done}>已完成</Text>
  ) : (
    <View style={styles.progress}>
      <ProgressBar percent={percent / 100} style={styles.bar} />
      <Text style={styles.percent}>{percent}%</Text>
    </View>
  )

/** A course without lessons counts as finished. */
function percentFinished({ courseNum = 0, finishCount = 0 }: CourseListItem): number {
  // Rounds down, so that 199 of 200 lessons give 99 and not a finished course. With 0 of 0 the
  // numbers are equal, which gives 100. `Infinity` avoids a division by zero when lessons are
  // finished but `courseNum` is 0: the result is 0.
  return finishCount === courseNum ? 100 : Math.floor((100 * finishCount) / (courseNum || Infinity))
}

const styles = StyleSheet.create({
  done: { ...theme.text.small, color: theme.slate },
  progress: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  bar: { flex: 1 },
  percent: { ...theme.text.small, color: theme.primaryColor },
})
