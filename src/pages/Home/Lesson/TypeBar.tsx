import { HomeListTitle } from '@/components/HomeListTitle'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { IconButton } from '@/components/IconButton'
import { Tabs } from '@/components/Tabs'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import type { LessonFilter } from '@/routes/routes'
import { queryCourseTypes } from '@/services/course/lists'
import { useDispatch, useSelector } from '@/store'

type TypeBarProps = { filter: LessonFilter; onTypeChange: (courseType: string) => void }

export function TypeBar({ filter, onTypeChange }: TypeBarProps) {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const types = useSelector(({ course }) => course.courseTypes)
  useRecord('types', () => dispatch(queryCourseTypes()))

  const { dataType, isFree, courseType, orderBy } = filter
  const isFiltered = dataType !== 3 || isFree !== 3 || !!courseType || !!orderBy

  return (
    <HomeListTitle
      long={types.length > 0}
      button={
        <IconButton
          icon="filter"
          label={isFiltered ? '筛选课程，已有筛选条件' : '筛选课程'}
          size={20}
          color={isFiltered ? theme.primaryColor : undefined}
          onPress={() => navigate('CourseFilter', filter)}
        />
      }
    >
      {types.length > 0 ? (
        <Tabs tabs={types} currentTab={courseType} changeTab={onTypeChange} />
      ) : (
        <HomeSectionTitle label="课程列表" />
      )}
    </HomeListTitle>
  )
}
