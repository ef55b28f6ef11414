import { featureNavigator } from '@/components/featureNavigator'
import type { CourseTaskScreens } from '@/routes/routes'

/** Courses that were set to her. */
export default featureNavigator<CourseTaskScreens>({
  CourseTaskList: { options: { title: '课程任务' }, screen: () => import('./CourseTaskList') },
  CourseSelect: {
    options: ({ route }) => ({ title: route.params.taskName || '选择课程' }),
    screen: () => import('./CourseSelect'),
  },
})
