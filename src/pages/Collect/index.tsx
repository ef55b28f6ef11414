import { featureNavigator } from '@/components/featureNavigator'
import type { CollectScreens } from '@/routes/routes'

/** What the user has starred. */
export default featureNavigator<CollectScreens>({
  Mine: { options: { title: '收藏夹' }, screen: () => import('./Mine') },
})
