import { featureNavigator } from '@/components/featureNavigator'
import type { FeeStatisticsScreens } from '@/routes/routes'

/** What a hospital charges, in figures. */
export default featureNavigator<FeeStatisticsScreens>({
  FeeStatistics: {
    // The apps have a header of their own around this page.
    options: ({ route }) => ({ title: '收费统计', headerShown: !route.params?.token }),
    screen: () => import('./FeeStatistics'),
  },
})
