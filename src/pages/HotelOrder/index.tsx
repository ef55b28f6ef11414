import { featureNavigator } from '@/components/featureNavigator'
import type { HotelOrderScreens } from '@/routes/routes'

export default featureNavigator<HotelOrderScreens>({
  List: { options: { title: '住宿预订' }, screen: () => import('./List') },
})
