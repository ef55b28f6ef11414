import { featureNavigator } from '@/components/featureNavigator'
import type { PromoterScreens } from '@/routes/routes'

/** Promoters: users who invite others to the platform, and earn money by it. */
export default featureNavigator<PromoterScreens>({
  PromoterGuide: { options: { title: '推广员' }, screen: () => import('./PromoterGuide') },
  PromoterCenter: {
    options: { title: '推广员中心', headerShown: false },
    screen: () => import('./PromoterCenter'),
  },
})
