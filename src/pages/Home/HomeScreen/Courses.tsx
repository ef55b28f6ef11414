/*
 * Shows courses on the home screen as a grid of cards below a guide banner, with a link to the
 * full list. The courses and their loading state come in as props and go on to `Section`.
 */
import { StyleSheet, View } from 'react-native'
import { GuideBanner } from '@/components/GuideBanner'
import { Section, type SectionList } from '@/components/Section'
import { useNavigation } from '@/hooks/useNavigation'
import type { CourseListItem } from '@/services/course/types'
import { CourseCard } from '../components/CourseCard'

export function Courses(list: SectionList<CourseListItem>) {
  const { navigate } = useNavigation()
  return (
    <Section
      title="在线课程"
      onMore={() => navigate('Home', { screen: 'Lesson' })}
      list={list}
      banner={<GuideBanner style={styles.banner} />}
    >
      {(courses) => (
        <View style={styles.grid}>
          {courses.map((course) => (
            <CourseCard key={course.id} course={course} />
          ))}
        </View>
      )}
    </Section>
  )
}

/**
 * The negative margin makes the grid 10 wider than its parent, 5 on each side.
 */
const styles = StyleSheet.create({
  banner: { marginTop: 0 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -5 },
})
