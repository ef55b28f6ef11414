/*
 * Registers the three screens of quality management with their titles; each module is imported
 * inside a function, so building the table doesn't load it.
 */
import { featureNavigator } from '@/components/featureNavigator'
import type { NurseQualityScreens } from '@/routes/routes'

export default featureNavigator<NurseQualityScreens>({
  FeeStatistics: { options: { title: '质控管理' }, screen: () => import('./FeeStatistics') },
  QualityNotice: { options: { title: '质控通知' }, screen: () => import('./QualityNotice') },
  EventRecord: { options: { title: '事件录入' }, screen: () => import('./EventRecord') },
})
