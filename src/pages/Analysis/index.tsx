import { featureNavigator, toCome } from '@/components/featureNavigator'
import { darkScreenOptions } from '@/components/Header/screenOptions'
import type { AnalysisScreens } from '@/navigation/routes'

/** A hospital in figures, for its managers. */
export default featureNavigator<AnalysisScreens>({
  AnalysisHome: { options: { ...darkScreenOptions, title: '数据分析' }, screen: toCome },
  Assessment: { options: { ...darkScreenOptions, title: '考核数据' }, screen: toCome },
  Train: { options: { ...darkScreenOptions, title: '培训数据' }, screen: toCome },
  Course: { options: { ...darkScreenOptions, title: '课程数据' }, screen: toCome },
  Meeting: { options: { ...darkScreenOptions, title: '会议数据' }, screen: toCome },
  QualityControl: { options: { ...darkScreenOptions, title: '质控考核' }, screen: toCome },
  QualityControlQuestionDetail: {
    options: { ...darkScreenOptions, title: '试题详情' },
    screen: toCome,
  },
})
