/*
 * Shows one nurse's totals as a row, and her courses in a dialog when the row is pressed. The
 * courses are requested with each press rather than with the list, so rows that nobody opens cost
 * no request. `Courses` draws the answer as a small table in the dialog.
 */
import { StyleSheet, Text, View } from 'react-native'
import { useDialog } from '@/components/Modal/dialog'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { usePageWidth } from '@/hooks/usePageWidth'
import { useSubmit } from '@/hooks/useSubmit'
import { userCourseProgressList } from '@/services/course/reports'
import type { CourseProgress, StudyTime } from '@/services/course/types'
import { useDispatch } from '@/store'

/** Pressing the row shows which courses the nurse has studied. */
export function NurseRow({ nurse }: { nurse: StudyTime }) {
  const { userId, userName, branchName, studyCourseNum, studyTime } = nurse
  const dispatch = useDispatch()
  // The dialog gets 90% of the page width to make room for three columns: 360 on a page 400 wide.
  const width = usePageWidth() * 0.9
  const { showAlert } = useDialog()

  const { submit: showCourses } = useSubmit(async () => {
    const query = { userId, pageIndex: 1, pageSize: 100 }
    const { list } = await dispatch(userCourseProgressList(query))
    // Either `info` or `extra` has content. The comparison `> 0` matters: a bare `list.length`
    // would pass on the number 0 for an empty list, and React Native can't render a number outside
    // a `Text`.
    showAlert({
      title: `学习详情 - ${userName}`,
      width,
      okText: '关闭',
      info: list.length ? undefined : '暂无数据',
      extra: list.length > 0 && <Courses courses={list} />,
    })
  }, '获取用户课程详情失败')

  // Totals that the server leaves out are shown as 0.
  return (
    <Touch style={styles.row} onPress={() => void showCourses()}>
      <View style={styles.cell}>
        <Text style={styles.main}>{userName}</Text>
        <Text style={styles.text}>{branchName}</Text>
      </View>
      <View style={[styles.cell, styles.right]}>
        <Text style={styles.main}>{studyCourseNum ?? 0}</Text>
        <Text style={styles.text}>{studyTime ?? 0}</Text>
      </View>
    </Touch>
  )
}

/**
 * The head is drawn as the first row, so it shares the column widths of the courses. Even indexes
 * are shaded: with three courses, these are the head (0) and the second course (2).
 */
const Courses = ({ courses }: { courses: CourseProgress[] }) => (
  <View style={styles.table}>
    {[HEAD, ...courses].map(({ courseName, studyTime, studyProgress }, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: two courses may have the same name
      <View key={index} style={[styles.course, index % 2 === 0 && styles.shaded]}>
        <Text style={[styles.text, styles.name]}>{courseName}</Text>
        <Text style={[styles.text, styles.figure]}>{studyTime}</Text>
        <Text style={[styles.text, styles.figure]}>{studyProgress}</Text>
      </View>
    ))}
  </View>
)

/**
 * Typed like a course, so that it can go through the same `map` as the real ones.
 */
const HEAD: CourseProgress = {
  courseName: '课程名',
  studyTime: '学习时长',
  studyProgress: '学习进度',
}

/**
 * In the table, `name` has flex 2 and the two figures 1 each, so the name gets half of the space
 * left after gaps and padding. With 268 left, that is 134, 67 and 67. `minWidth: 0` lets a cell
 * become narrower than its text in a browser.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 10,
    paddingHorizontal: 20,
    borderBottomWidth: 1,
    borderBottomColor: theme.line,
    backgroundColor: theme.white,
  },
  cell: { flex: 1, minWidth: 0 },
  right: { alignItems: 'flex-end' },
  main: { ...theme.text.normal, color: theme.black },
  text: { ...theme.text.small, color: theme.slate },
  table: { alignSelf: 'stretch' },
  course: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 8 },
  shaded: { backgroundColor: theme.backgroundColor },
  name: { flex: 2, color: theme.black },
  figure: { flex: 1, textAlign: 'right' },
})
