import { featureNavigator } from '@/components/featureNavigator'
import type { CouponScreens } from '@/routes/routes'

/** The user's coupons. */
export default featureNavigator<CouponScreens>({
  MyCoupon: { options: { title: '我的优惠券' }, screen: () => import('./MyCoupon') },
})
