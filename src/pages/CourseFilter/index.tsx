import { FilterSheet } from '@/components/Form/FilterSheet'
import { useNavigation } from '@/hooks/useNavigation'
import type { LessonFilter, RootScreens, ScreenProps } from '@/routes/routes'
import { allCourses } from '@/services/course/lists'
import { Fields } from './Fields'

/** The filters of the course catalogue, which lies below this page. */
export default function CourseFilter({ route }: ScreenProps<RootScreens, 'CourseFilter'>) {
  const { navigate } = useNavigation()

  function apply(chosen: LessonFilter) {
    const filter = { ...chosen, isAsc: chosen.orderBy === 'outTime' ? 1 : 0 }
    navigate('Home', { screen: 'Lesson', params: { filter } }, { pop: true })
  }
  return (
    <FilterSheet<LessonFilter>
      initialValues={{ ...allCourses, ...route.params }}
      all={allCourses}
      onSubmit={apply}
    >
      <Fields />
    </FilterSheet>
  )
}
