import { featureNavigator, toCome } from '@/components/featureNavigator'
import type { CourseScreens } from '@/navigation/routes'

/** Courses, and what she has studied. */
export default featureNavigator<CourseScreens>({
  Mine: { options: { title: '课程记录' }, screen: toCome },
  MyCourseSearch: { options: { title: '课程记录', headerShown: false }, screen: toCome },
  CourseDetail: { options: { title: '课程详情', headerShown: false }, screen: toCome },
  ConfirmPay: { options: { title: '确认购买' }, screen: toCome },
  StudyReport: { options: { title: '学习报告' }, screen: toCome },
  StudyStatistcs: { options: { title: '学习统计' }, screen: toCome },
  CourseShare: { options: { title: '课程分享', headerShown: false }, screen: toCome },
})
