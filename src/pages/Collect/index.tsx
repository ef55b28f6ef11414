import { featureNavigator } from '@/components/featureNavigator'
import type { CollectScreens } from '@/routes/routes'

/** The user's favourite articles. */
export default featureNavigator<CollectScreens>({
  Mine: { options: { title: '收藏夹' }, screen: () => import('./Mine') },
})
