import { StyleSheet, Text, View } from 'react-native'
import { IconLine } from '@/components/IconLine'
import { Tag } from '@/components/Tag'
import { theme } from '@/components/theme'
import type { Course, Lesson } from '@/services/course/types'
import { summarize } from './lessons'

type CourseInfoProps = { course: Course; lessons: Lesson[] }

export function CourseInfo({ course, lessons }: CourseInfoProps) {
  const { courseName, author, subscribeCount = 0, courseTypeName } = course
  return (
    <View style={styles.info}>
      {course.isFree === 'N' && <PriceRow course={course} />}
      <Text role="heading" numberOfLines={1} style={styles.name}>
        {courseName}
      </Text>
      <IconLine icon="user" text={author && `主讲：${author}`} />
      <View style={styles.row}>
        <View style={styles.lessons}>
          <IconLine
            icon="book"
            text={`课程：${summarize(course, lessons).count}节 | ${subscribeCount}人学习`}
          />
        </View>
        <Tag text={courseTypeName} type="success" />
      </View>
    </View>
  )
}

const PriceRow = ({ course }: { course: Course }) => {
  const { coursePrice, afterDiscountPrice, newCourseDiscountModel, range } = course
  return (
    <View style={styles.row}>
      {afterDiscountPrice !== undefined && <Text style={styles.price}>￥{afterDiscountPrice}</Text>}
      {newCourseDiscountModel && (
        <>
          <Text style={styles.oldPrice}>￥{coursePrice}</Text>
          <View style={styles.end}>
            <Tag
              text={range && `限时折扣 ${range}结束`}
              color={theme.white}
              backgroundColor={theme.red}
            />
          </View>
        </>
      )}
    </View>
  )
}

export function Statistics({ course, lessons }: CourseInfoProps) {
  const { count, percent } = summarize(course, lessons)
  const figures = {
    课程数量: `${count}节`,
    学习完成: `${course.hasStudyFinishCount ?? 0}人`,
    学习进度: `${percent}%`,
    点赞数量: `${course.dianZan ?? 0}`,
  }
  return (
    <View style={styles.figures}>
      {Object.entries(figures).map(([label, value]) => (
        <View key={label} accessible style={styles.figure}>
          <Text style={styles.label}>{label}</Text>
          <Text style={styles.value}>{value}</Text>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  info: { gap: 4, paddingTop: 14, paddingHorizontal: 20, backgroundColor: theme.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { ...theme.text.title, color: theme.black, fontWeight: 'bold' },
  lessons: { flex: 1, minWidth: '50%' },
  price: { ...theme.text.title, color: theme.red, fontWeight: 'bold' },
  oldPrice: { ...theme.text.small, color: theme.slate, textDecorationLine: 'line-through' },
  end: { flex: 1, minWidth: 0, flexDirection: 'row', justifyContent: 'flex-end' },
  figures: { flexDirection: 'row', paddingVertical: 12, backgroundColor: theme.white },
  figure: { flex: 1, alignItems: 'center', gap: 2 },
  label: { ...theme.text.small, color: theme.slate },
  value: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
})
