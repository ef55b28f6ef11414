import { featureNavigator } from '@/components/featureNavigator'
import type { FeeStatisticsScreens } from '@/routes/routes'

export default featureNavigator<FeeStatisticsScreens>({
  FeeStatistics: {
    // With a token in its address, the page is shown in an app, below the header of the app.
    options: ({ route }) => ({ title: '收费统计', headerShown: !route.params?.token }),
    screen: () => import('./FeeStatistics'),
  },
})
