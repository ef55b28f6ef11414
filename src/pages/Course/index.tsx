import { featureNavigator } from '@/components/featureNavigator'
import { defaultScreenOptions } from '@/components/Header/screenOptions'
import type { CourseScreens } from '@/routes/routes'

export default featureNavigator<CourseScreens>({
  Mine: { options: { title: '课程记录' }, screen: () => import('./Mine') },
  MyCourseSearch: {
    options: { title: '课程记录', headerShown: false },
    screen: () => import('./MyCourseSearch'),
  },
  CourseDetail: {
    options: { title: '课程详情', headerShown: false },
    screen: () => import('./Detail'),
  },
  ConfirmPay: { options: { title: '确认购买' }, screen: () => import('./ConfirmPay') },
  StudyReport: {
    // With a `token`, the page is in an app's web view, which has its own header.
    options: ({ route }) => ({ title: '学习报告', headerShown: !route.params?.token }),
    screen: () => import('./StudyReport'),
  },
  StudyStatistcs: {
    options: { ...defaultScreenOptions, title: '学习统计' },
    screen: () => import('./StudyStatistcs'),
  },
  CourseShare: { options: { title: '课程分享' }, screen: () => import('./CourseShare') },
})
