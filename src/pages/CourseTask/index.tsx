import { featureNavigator } from '@/components/featureNavigator'
import type { CourseTaskScreens } from '@/routes/routes'

/** Tasks that the platform has published. The tasks of hospital departments are in `src/pages/Task`. */
export default featureNavigator<CourseTaskScreens>({
  CourseTaskList: { options: { title: '课程任务' }, screen: () => import('./CourseTaskList') },
  CourseSelect: {
    options: ({ route }) => ({ title: route.params.taskName || '选择课程' }),
    screen: () => import('./CourseSelect'),
  },
})
