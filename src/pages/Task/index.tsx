import { featureNavigator, toCome } from '@/components/featureNavigator'
import { defaultScreenOptions } from '@/components/Header/screenOptions'
import type { TaskScreens } from '@/navigation/routes'

/** What her department wants her to learn. */
export default featureNavigator<TaskScreens>({
  MyTask: { options: { title: '我的任务' }, screen: toCome },
  TaskDetail: { options: { ...defaultScreenOptions, title: '任务详情' }, screen: toCome },
})
