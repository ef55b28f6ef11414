/*
 * Lists the user's subscribed courses page by page, and puts a search button into the screen's
 * header that leads to `MyCourseSearch`.
 */
import { useLayoutEffect } from 'react'
import { CourseCardList } from '@/components/Course/CourseCardList'
import { IconButton } from '@/components/IconButton'
import { usePagedList } from '@/hooks/usePagedList'
import type { CourseScreens, ScreenProps } from '@/routes/routes'
import { getMySubscribedCourseList } from '@/services/course/lists'
import { useDispatch } from '@/store'
import { newestFirst } from './newestFirst'

/** The courses that the user has begun. */
export function Mine({ navigation }: ScreenProps<CourseScreens, 'Mine'>) {
  const dispatch = useDispatch()
  const list = usePagedList({ ...newestFirst, param: '' }, (query) =>
    dispatch(getMySubscribedCourseList(query)),
  )

  // A layout effect runs before the browser or device paints, so the header doesn't first appear
  // without its button.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <IconButton
          icon="search"
          label="搜索课程"
          onPress={() => navigation.navigate('MyCourseSearch')}
        />
      ),
    })
  }, [navigation])

  return <CourseCardList list={list} />
}
