import { featureNavigator } from '@/components/featureNavigator'
import { darkScreenOptions } from '@/components/Header/screenOptions'
import type { AnalysisScreens } from '@/routes/routes'

/** Statistics of a hospital, for its managers. */
export default featureNavigator<AnalysisScreens>({
  AnalysisHome: {
    options: { ...darkScreenOptions, title: '数据分析' },
    screen: () => import('./AnalysisHome'),
  },
  Assessment: {
    options: { ...darkScreenOptions, title: '考核数据' },
    screen: () => import('./Assessment'),
  },
  Train: {
    options: ({ route }) => ({
      ...darkScreenOptions,
      title: '培训数据',
      // The apps open this page in a web view, with a token, and show their own header above it.
      headerShown: !route.params?.token,
    }),
    screen: () => import('./Train'),
  },
  Course: {
    options: { ...darkScreenOptions, title: '课程数据' },
    screen: () => import('./Course'),
  },
  Meeting: {
    options: { ...darkScreenOptions, title: '会议数据' },
    screen: () => import('./Meeting'),
  },
  QualityControl: {
    options: { ...darkScreenOptions, title: '质控考核' },
    screen: () => import('./QualityControl'),
  },
  QualityControlQuestionDetail: {
    options: { ...darkScreenOptions, title: '试题详情' },
    screen: () => import('./QualityControlQuestionDetail'),
  },
})
