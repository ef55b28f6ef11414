import { featureNavigator, toCome } from '@/components/featureNavigator'
import type { OrderScreens } from '@/navigation/routes'

/** What she has ordered. */
export default featureNavigator<OrderScreens>({
  Mine: { options: { title: '我的订单' }, screen: toCome },
  Detail: { options: { title: '订单详情', headerShown: false }, screen: toCome },
})
