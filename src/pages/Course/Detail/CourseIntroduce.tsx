import { StyleSheet, Text, View } from 'react-native'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { Photo } from '@/components/Photo'
import { SafeHtml } from '@/components/SafeHtml'
import { theme } from '@/components/theme'
import type { Course } from '@/services/course/types'

export const CourseIntroduce = ({ course }: { course: Course }) => (
  <View style={styles.page}>
    <HomeSectionTitle label="讲师介绍" />
    {!!course.authorImg && (
      <View style={styles.lecturer}>
        <Photo src={course.authorImg} icon="user" style={styles.photo} />
        <View style={styles.names}>
          <Text numberOfLines={1} style={styles.name}>
            {course.author}
          </Text>
          <Text style={styles.position}>{course.educationOrPosition}</Text>
        </View>
      </View>
    )}
    <SafeHtml html={course.produce ?? ''} />
    <HomeSectionTitle label="课程介绍" />
    <SafeHtml html={course.courseDesc ?? ''} />
  </View>
)

const styles = StyleSheet.create({
  page: { gap: 12, padding: 20, backgroundColor: theme.white },
  lecturer: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  photo: { width: 50, height: 50, borderRadius: 25, borderWidth: 2, borderColor: '#B4F3F3' },
  names: { flex: 1, minWidth: 0 },
  name: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
  position: { ...theme.text.small, color: theme.slate },
})
