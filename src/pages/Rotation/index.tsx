import { featureNavigator, toCome } from '@/components/featureNavigator'
import type { RotationScreens } from '@/navigation/routes'

/** Where interns learn, department by department. */
export default featureNavigator<RotationScreens>({
  RotationList: { options: { title: '实习轮岗' }, screen: toCome },
  Record: { options: { title: '轮岗申请记录' }, screen: toCome },
  Apply: { options: { title: '轮岗申请' }, screen: toCome },
})
