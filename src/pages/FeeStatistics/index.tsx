import { featureNavigator } from '@/components/featureNavigator'
import type { FeeStatisticsScreens } from '@/routes/routes'

export default featureNavigator<FeeStatisticsScreens>({
  FeeStatistics: {
    // With a `token`, the page is in an app's web view, which has its own header.
    options: ({ route }) => ({ title: '收费统计', headerShown: !route.params?.token }),
    screen: () => import('./FeeStatistics'),
  },
})
