import { featureNavigator } from '@/components/featureNavigator'
import { sideSheetOptions } from '@/components/Header/screenOptions'
import type { TrainPlanScreens } from '@/routes/routes'

/** A hospital's plans for the training of its nurses. */
export default featureNavigator<TrainPlanScreens>({
  PlanList: { options: { title: '护理培训' }, screen: () => import('./PlanList') },
  AddPlan: {
    options: ({ route }) => ({ title: route.params?.id ? '编辑' : '培训新增' }),
    screen: () => import('./AddPlan'),
  },
  PlanDetail: { options: { title: '培训详情' }, screen: () => import('./PlanDetail') },
  CompletePlan: { options: { title: '培训详情' }, screen: () => import('./CompletePlan') },
  MemberFilter: { options: sideSheetOptions, screen: () => import('./MemberFilter') },
  DepartmentFilter: { options: sideSheetOptions, screen: () => import('./DepartmentFilter') },
})
