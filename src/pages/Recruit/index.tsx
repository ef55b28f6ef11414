import { featureNavigator, toCome } from '@/components/featureNavigator'
import { defaultScreenOptions } from '@/components/Header/screenOptions'
import type { RecruitScreens } from '@/navigation/routes'

/** Open positions, and what she applies with. */
export default featureNavigator<RecruitScreens>({
  RecruitList: { options: { ...defaultScreenOptions, title: '招聘首页' }, screen: toCome },
  PositionDetail: { options: { title: '招聘详情' }, screen: toCome },
  Resume: { options: { title: '简历' }, screen: toCome },
  PersonInfo: { options: { title: '个人信息' }, screen: toCome },
  RecentView: { options: { title: '近期浏览' }, screen: toCome },
  SubmitForm: { options: { title: '' }, screen: toCome },
})
