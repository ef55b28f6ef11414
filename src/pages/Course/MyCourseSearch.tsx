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

/** Searches her own courses, or those that a meeting offers in one of its columns. */
export function MyCourseSearch({ route }: ScreenProps<CourseScreens, 'MyCourseSearch'>) {
  const { meetId, resourceColumnId } = route.params ?? {}
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const [param, setParam] = useState<string>()

  const question = { ...newestFirst, meetId, resourceColumnId, param }
  const list = usePagedList(question, async (query) => {
    if (meetId) return dispatch(getCourseList(query))
    // Nothing is searched before she says what for.
    return param === undefined ? { list: [] } : dispatch(getMySubscribedCourseList(query))
  })

  return (
    <>
      <SearchHeader
        // In a browser the keyboard would push the page about while it still comes in.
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
