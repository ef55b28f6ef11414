import { featureNavigator, toCome } from '@/components/featureNavigator'
import type { CourseTaskScreens } from '@/navigation/routes'

/** Courses that were set to her. */
export default featureNavigator<CourseTaskScreens>({
  CourseTaskList: { options: { title: '课程任务' }, screen: toCome },
  CourseSelect: { options: { title: '', headerShown: false }, screen: toCome },
})
