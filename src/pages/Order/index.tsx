/*
 * Registers the list of orders and the detail of one, both imported on demand; the detail puts its
 * own title on top of the shared default options.
 */
import { featureNavigator } from '@/components/featureNavigator'
import { defaultScreenOptions } from '@/components/Header/screenOptions'
import type { OrderScreens } from '@/routes/routes'

export default featureNavigator<OrderScreens>({
  Mine: { options: { title: '我的订单' }, screen: () => import('./Mine') },
  Detail: {
    options: { ...defaultScreenOptions, title: '订单详情' },
    screen: () => import('./Detail'),
  },
})
