/*
 * Shows the summary of a course: its picture, its name on at most two lines, the lecturer if there
 * is one, and the number of lessons, or 0 if it is absent.
 */
import { StyleSheet } from 'react-native'
import { InfoRow } from '@/components/InfoRow'
import { ListCard } from '@/components/ListCard'
import type { Course } from '@/services/course/types'

export const Head = ({ course }: { course: Course }) => (
  <ListCard
    titleLines={2}
    title={course.courseName}
    photo={{ src: course.courseMainPic, icon: 'book' }}
    style={styles.card}
  >
    {!!course.author && <InfoRow isSmall label="主讲" value={course.author} />}
    <InfoRow isSmall label="课程" value={`${course.courseNum ?? 0}节`} />
  </ListCard>
)

const styles = StyleSheet.create({ card: { marginTop: 0, marginHorizontal: 0 } })
