import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { GuideBanner } from '@/components/GuideBanner'
import { useLightStatusBar } from '@/components/Header/statusBar'
import { PagedList } from '@/components/PagedList'
import { SearchField } from '@/components/Search/SearchField'
import { theme } from '@/components/theme'
import { usePagedList } from '@/hooks/usePagedList'
import { useSharedPage } from '@/hooks/useSharedPage'
import type { HomeTabs } from '@/routes/routes'
import { allCourses, courseTags, getCourseList } from '@/services/course/lists'
import { useDispatch, useSelector } from '@/store'
import { CourseCard } from '../components/CourseCard'
import { useUser } from '../useUser'
import { StudyCard } from './StudyCard'
import { TypeBar } from './TypeBar'

/** The course catalogue. */
export default function Lesson({ navigation, route }: BottomTabScreenProps<HomeTabs, 'Lesson'>) {
  const filter = { ...allCourses, ...route.params?.filter }
  const dispatch = useDispatch()
  const { top } = useSafeAreaInsets()
  const isSignedIn = useSelector(({ auth }) => !!auth.token)
  const [param, setParam] = useState('')
  useLightStatusBar()
  useSharedPage(SHARED_PAGE)
  useUser()

  const question = {
    isTop: filter.dataType === 2 ? 'Y' : null,
    orderBy: 'isTop',
    isAsc: 0,
    ...filter,
    param,
  } as const
  const list = usePagedList(question, (query) => dispatch(getCourseList(query)), { pageSize: 16 })
  const isOwnHospital = filter.dataType === 1

  return (
    <View style={styles.page}>
      <View style={[styles.header, { paddingTop: top + 10 }]}>
        <SearchField
          isLight
          placeholder="搜索课程"
          onSubmitEditing={({ nativeEvent }) => setParam(nativeEvent.text ?? '')}
        />
      </View>
      <PagedList
        list={list}
        numColumns={2}
        columnWrapperStyle={styles.line}
        renderRow={(course) => (
          <CourseCard course={course} tags={isOwnHospital ? courseTags(course) : []} />
        )}
        ListHeaderComponent={
          <>
            {isSignedIn && <StudyCard />}
            <GuideBanner style={styles.banner} />
          </>
        }
        bar={
          <TypeBar
            filter={filter}
            onTypeChange={(courseType) =>
              navigation.setParams({ filter: { ...filter, courseType } })
            }
          />
        }
      />
    </View>
  )
}

const SHARED_PAGE = {
  title: '学护理科研 选Pelura平台',
  description:
    '科研课程体系化设计：包括护理统计与分析、文献阅读与检索、论文选题与撰写、期刊选择与投稿、研究设计与实施、护理管理、护理质控、临床实践、专科护理、护理教学、护理人文与职业发展等',
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: {
    flexDirection: 'row',
    paddingBottom: 10,
    paddingHorizontal: 20,
    backgroundColor: theme.primaryColor,
  },
  banner: { marginHorizontal: 20 },
  line: { paddingHorizontal: 15 },
})
