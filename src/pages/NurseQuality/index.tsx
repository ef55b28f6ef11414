import { featureNavigator, toCome } from '@/components/featureNavigator'
import type { NurseQualityScreens } from '@/navigation/routes'

/** How a hospital watches over the quality of its care. */
export default featureNavigator<NurseQualityScreens>({
  FeeStatistics: { options: { title: '质控管理' }, screen: toCome },
  QualityNotice: { options: { title: '质控通知' }, screen: toCome },
  EventRecord: { options: { title: '事件录入' }, screen: toCome },
})
