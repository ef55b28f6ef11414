import { featureNavigator, toCome } from '@/components/featureNavigator'
import { defaultScreenOptions, sideSheetOptions } from '@/components/Header/screenOptions'
import type { PlusScreens } from '@/navigation/routes'

/** Home care: how a nurse is certified, her orders and her income. */
export default featureNavigator<PlusScreens>({
  Home: { options: { ...defaultScreenOptions, title: '互联网+护理' }, screen: toCome },
  ApplyForm: { options: { title: '资格认证' }, screen: toCome },
  ApprovalStatus: { options: { ...defaultScreenOptions, title: '互联网+护理' }, screen: toCome },
  NurseHome: { options: { title: '', headerShown: false }, screen: toCome },
  MyOrders: { options: { title: '全部订单' }, screen: toCome },
  SearchOrder: { options: { ...defaultScreenOptions, title: '搜索订单' }, screen: toCome },
  OrderDetail: { options: { ...defaultScreenOptions, title: '订单详情' }, screen: toCome },
  InsuranceDetail: { options: { title: '保险详情' }, screen: toCome },
  NurseRecord: { options: { title: '护理记录' }, screen: toCome },
  NurseDetail: { options: { title: '护理记录' }, screen: toCome },
  MedicalCollection: { options: { title: '病史资料' }, screen: toCome },
  EditForm: { options: { title: '编辑信息' }, screen: toCome },
  Evaluate: { options: { title: '评价' }, screen: toCome },
  ServiceRecord: { options: { title: '服务记录' }, screen: toCome },
  EvaluateList: { options: { title: '评分列表' }, screen: toCome },
  AddCost: { options: { title: '新增费用' }, screen: toCome },
  AssessmentForm: { options: { title: '开始评估' }, screen: toCome },
  ReserveDetail: { options: { title: '预约详情' }, screen: toCome },
  AssessmentDetail: { options: { title: '评估详情' }, screen: toCome },
  WithdrawalRecord: { options: { title: '我的收益' }, screen: toCome },
  BillDetail: { options: { title: '账单明细' }, screen: toCome },
  WithdrawalDetail: { options: { title: '提现详情', headerShown: false }, screen: toCome },
  Withdrawal: { options: { title: '提现' }, screen: toCome },
  AddAccount: { options: { title: '添加账号' }, screen: toCome },
  PromotionDetail: { options: { ...defaultScreenOptions, title: '推广详情' }, screen: toCome },
  TaskComplate: { options: sideSheetOptions, screen: toCome },
})
