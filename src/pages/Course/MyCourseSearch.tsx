import { useState } from 'react'
import { Platform } from 'react-native'
import { CourseCardList } from '@/components/Course/CourseCardList'
import { Empty } from '@/components/Empty'
import { SearchHeader } from '@/components/Search/SearchHeader'
import { useNavigation } from '@/hooks/useNavigation'
import { usePagedList } from '@/hooks/usePagedList'
import type { CourseScreens, ScreenProps } from '@/routes/routes'
import { getCourseList, getMySubscribedCourseList } from '@/services/course/lists'
import { useDispatch } from '@/store'
import { newestFirst } from './newestFirst'

/** Searches the user's own courses or, with a `meetId`, those that a meeting offers. */
export function MyCourseSearch({ route }: ScreenProps<CourseScreens, 'MyCourseSearch'>) {
  const { meetId, resourceColumnId } = route.params ?? {}
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const [param, setParam] = useState<string>()

  const filters = { ...newestFirst, meetId, resourceColumnId, param }
  const list = usePagedList(filters, async (query) => {
    if (meetId) return dispatch(getCourseList(query))
    // The list is empty until the user has searched.
    return param === undefined ? { list: [] } : dispatch(getMySubscribedCourseList(query))
  })

  return (
    <>
      <SearchHeader
        // In a browser, the keyboard would move the page while its opening animation still runs.
        autoFocus={Platform.OS !== 'web' && !meetId}
        placeholder="搜索课程"
        onSubmitEditing={({ nativeEvent }) => setParam(nativeEvent.text)}
        onCancel={goBack}
      />
      <CourseCardList
        list={list}
        meetId={meetId}
        empty={!meetId && param === undefined ? <Empty text="搜索我的课程" /> : undefined}
      />
    </>
  )
}
