import { ScrollView, StyleSheet } from 'react-native'
import { Notice } from '@/components/Notice'
import { Photo } from '@/components/Photo'
import { Touch } from '@/components/Touch'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import { allCourses, getCourseList } from '@/services/course/lists'
import { asList } from '@/services/page'
import { useDispatch } from '@/store'
import { Block } from '../Block'

const MOST_OPENED = {
  ...allCourses,
  pageIndex: 1,
  pageSize: 10,
  param: '',
  isTop: 'Y',
  orderBy: 'clickCount',
}

export function TopCourses() {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const { record: courses, ...loading } = useRecord('top', async () =>
    asList(await dispatch(getCourseList(MOST_OPENED))),
  )
  if (courses && !courses.length) return null

  return (
    <Block title="人气 TOP 课程推荐！">
      <ScrollView
        nestedScrollEnabled
        style={styles.window}
        contentContainerStyle={courses && styles.courses}
      >
        {!courses && <Notice {...loading} />}
        {courses?.map(({ id, courseName, courseSharingUrl, courseMainPic }) => (
          <Touch
            key={id}
            role="link"
            aria-label={courseName}
            style={styles.course}
            onPress={() => navigate('Course', { screen: 'CourseDetail', params: { id } })}
          >
            <Photo src={courseSharingUrl || courseMainPic} icon="book" style={styles.picture} />
          </Touch>
        ))}
      </ScrollView>
    </Block>
  )
}

const styles = StyleSheet.create({
  window: { height: 300 },
  courses: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 10 },
  course: { width: '48%' },
  picture: { width: '100%', aspectRatio: 1.28, borderRadius: 8 },
})
