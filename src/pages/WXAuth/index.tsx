import { featureNavigator } from '@/components/featureNavigator'
import { defaultScreenOptions } from '@/components/Header/screenOptions'
import type { WXAuthScreens } from '@/routes/routes'

/** WeChat redirects to these pages, for a sign-in or before a payment. */
export default featureNavigator<WXAuthScreens>({
  Grant: { options: { title: '微信授权' }, screen: () => import('./Grant') },
  Pay: {
    options: { ...defaultScreenOptions, title: '微信授权支付' },
    screen: () => import('./Pay'),
  },
})
