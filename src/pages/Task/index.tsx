import { featureNavigator } from '@/components/featureNavigator'
import { defaultScreenOptions } from '@/components/Header/screenOptions'
import type { TaskScreens } from '@/routes/routes'

/** Courses that the departments of the user's hospital want her to study. */
export default featureNavigator<TaskScreens>({
  MyTask: { options: { title: '我的任务' }, screen: () => import('./MyTask') },
  TaskDetail: {
    options: { ...defaultScreenOptions, title: '任务详情' },
    screen: () => import('./TaskDetail'),
  },
})
