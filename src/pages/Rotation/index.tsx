import { featureNavigator } from '@/components/featureNavigator'
import type { RotationScreens } from '@/routes/routes'

/** Rotations: an intern learns in one department after the other. */
export default featureNavigator<RotationScreens>({
  RotationList: { options: { title: '实习轮岗' }, screen: () => import('./RotationList') },
  Record: { options: { title: '轮岗申请记录' }, screen: () => import('./Record') },
  Apply: { options: { title: '轮岗申请' }, screen: () => import('./Apply') },
})
