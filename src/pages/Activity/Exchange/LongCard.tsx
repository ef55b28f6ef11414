import { InfoRow } from '@/components/InfoRow'
import { ListCard } from '@/components/ListCard'
import { Price } from '@/components/Price'
import { useNavigation } from '@/hooks/useNavigation'
import type { CourseListItem } from '@/services/course.types'

export function LongCard({ course }: { course: CourseListItem }) {
  const { id, courseMainPic, courseName, author, courseNum, subscribeCount, coursePrice } = course
  const { navigate } = useNavigation()
  return (
    <ListCard
      photo={{ src: courseMainPic, icon: 'book' }}
      title={courseName}
      onPress={() => navigate('Course', { screen: 'CourseDetail', params: { id } })}
    >
      {!!author && <InfoRow isSmall label="主讲" value={author} />}
      <InfoRow isSmall label="课程" value={`${courseNum ?? 0}节 | ${subscribeCount ?? 0}人学习`} />
      <Price money={coursePrice} />
    </ListCard>
  )
}
