import { featureNavigator } from '@/components/featureNavigator'
import { defaultScreenOptions } from '@/components/Header/screenOptions'
import type { WXAuthScreens } from '@/routes/routes'

/** Where WeChat returns to, after a sign-in or before a payment. */
export default featureNavigator<WXAuthScreens>({
  Grant: { options: { title: '微信授权' }, screen: () => import('./Grant') },
  Pay: {
    options: { ...defaultScreenOptions, title: '微信授权支付' },
    screen: () => import('./Pay'),
  },
})
