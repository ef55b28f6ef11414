import { featureNavigator, toCome } from '@/components/featureNavigator'
import { defaultScreenOptions } from '@/components/Header/screenOptions'
import type { ActivityScreens } from '@/navigation/routes'

/** What is on sale for a while. */
export default featureNavigator<ActivityScreens>({
  Home: { options: { title: 'Pelura双十一' }, screen: toCome },
  VIP: { options: { title: '会员拼团' }, screen: toCome },
  Exchange: { options: { title: '课程兑换' }, screen: toCome },
  ActivityOrderDetail: { options: { ...defaultScreenOptions, title: '订单详情' }, screen: toCome },
})
