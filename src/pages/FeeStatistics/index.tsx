import { featureNavigator, toCome } from '@/components/featureNavigator'
import type { FeeStatisticsScreens } from '@/navigation/routes'

/** What a hospital charges, in figures. */
export default featureNavigator<FeeStatisticsScreens>({
  FeeStatistics: { options: { title: '收费统计' }, screen: toCome },
})
