import { featureNavigator, toCome } from '@/components/featureNavigator'
import { sideSheetOptions } from '@/components/Header/screenOptions'
import type { TrainPlanScreens } from '@/navigation/routes'

/** A hospital's plans for the training of its nurses. */
export default featureNavigator<TrainPlanScreens>({
  PlanList: { options: { title: '护理培训' }, screen: toCome },
  AddPlan: { options: { title: '培训新增' }, screen: toCome },
  PlanDetail: { options: { title: '培训详情' }, screen: toCome },
  CompletePlan: { options: { title: '培训详情' }, screen: toCome },
  MemberFilter: { options: sideSheetOptions, screen: toCome },
  DepartmentFilter: { options: sideSheetOptions, screen: toCome },
})
