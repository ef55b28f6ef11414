import { featureNavigator, toCome } from '@/components/featureNavigator'
import type { VipScreens } from '@/navigation/routes'

/** The membership. */
export default featureNavigator<VipScreens>({
  Pay: { options: { title: '我的会员', headerShown: false }, screen: toCome },
  IntroduceDetail: { options: { title: '会员权益' }, screen: toCome },
  InvestCode: { options: { title: 'Pelura会员，限时体验' }, screen: toCome },
})
