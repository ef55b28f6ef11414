import { featureNavigator } from '@/components/featureNavigator'
import type { VipScreens } from '@/routes/routes'

/** The paid membership. */
export default featureNavigator<VipScreens>({
  Pay: { options: { title: '我的会员', headerShown: false }, screen: () => import('./Pay') },
  IntroduceDetail: { options: { title: '会员权益' }, screen: () => import('./IntroduceDetail') },
  InvestCode: { options: { title: 'Pelura会员，限时体验' }, screen: () => import('./InvestCode') },
})
