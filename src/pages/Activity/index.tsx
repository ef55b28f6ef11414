import { featureNavigator } from '@/components/featureNavigator'
import { defaultScreenOptions } from '@/components/Header/screenOptions'
import type { ActivityScreens } from '@/routes/routes'

/** A campaign that sells courses and the membership at a discount. */
export default featureNavigator<ActivityScreens>({
  Home: { options: { title: 'Pelura双十一' }, screen: () => import('./Home') },
  VIP: { options: { title: '会员拼团' }, screen: () => import('./VIP') },
  Exchange: { options: { title: '课程兑换' }, screen: () => import('./Exchange') },
  ActivityOrderDetail: {
    options: { ...defaultScreenOptions, title: '订单详情' },
    screen: () => import('./ActivityOrderDetail'),
  },
})
