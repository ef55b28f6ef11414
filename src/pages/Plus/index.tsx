/*
 * Builds the navigator of home care from a map of screen names to header options and dynamic
 * imports, so a screen's module is requested only when its `screen` function runs. `useNurse` is
 * passed along to load the certification and answer `isOpen` for a screen. ReserveDetail and
 * AssessmentDetail share one module, as do WithdrawalRecord and BillDetail, so a change to either
 * module reaches both of its routes.
 */
import { featureNavigator } from '@/components/featureNavigator'
import { defaultScreenOptions, sideSheetOptions } from '@/components/Header/screenOptions'
import type { PlusScreens } from '@/routes/routes'
import { useNurse } from './certification'

/**
 * Home care: the certification of a nurse, her orders and her income. `certification.ts` decides which of
 * these screens she can open. She starts on the first of them.
 */
export default featureNavigator<PlusScreens>(
  {
    Home: {
      options: { ...defaultScreenOptions, title: '互联网+护理' },
      // Home has to stay ahead of ApprovalStatus: the statuses X and S open both, and the first
      // open entry is the start.
      screen: () => import('./Home'),
    },
    ApprovalStatus: {
      options: { ...defaultScreenOptions, title: '互联网+护理' },
      // For W, N and M Home is closed, which makes this the first open entry.
      screen: () => import('./ApprovalStatus'),
    },
    NurseHome: {
      options: { ...defaultScreenOptions, title: '护士首页' },
      // A certified nurse is refused the two entries above, so she starts here. Another order
      // screen placed before this one would become her start instead.
      screen: () => import('./NurseHome'),
    },
    MyOrders: { options: { title: '全部订单' }, screen: () => import('./MyOrders') },
    SearchOrder: {
      options: { title: '搜索订单', headerShown: false },
      // Without the navigator's header, any bar at the top has to come from the screen itself.
      screen: () => import('./SearchOrder'),
    },
    OrderDetail: {
      options: { ...defaultScreenOptions, title: '订单详情' },
      // Tells the navigator that two orders are two screens. With order 1 open, navigating to
      // order 2 adds a screen instead of swapping the params of the one already there.
      getId: ({ params }) => params.id,
      screen: () => import('./OrderDetail'),
    },
    InsuranceDetail: { options: { title: '保险详情' }, screen: () => import('./InsuranceDetail') },
    NurseRecord: { options: { title: '护理记录' }, screen: () => import('./NurseRecord') },
    NurseDetail: { options: { title: '护理记录' }, screen: () => import('./NurseDetail') },
    MedicalCollection: {
      options: { title: '病史资料' },
      screen: () => import('./MedicalCollection'),
    },
    EditForm: {
      // The caller can name the form. The default covers missing params and a missing name, but an
      // empty name stays empty.
      options: ({ route }) => ({ title: route.params?.name ?? '编辑信息' }),
      screen: () => import('./EditForm'),
    },
    Evaluate: { options: { title: '评价' }, screen: () => import('./Evaluate') },
    ServiceRecord: { options: { title: '服务记录' }, screen: () => import('./ServiceRecord') },
    EvaluateList: { options: { title: '评分列表' }, screen: () => import('./EvaluateList') },
    AddCost: { options: { title: '新增费用' }, screen: () => import('./AddCost') },
    AssessmentForm: { options: { title: '开始评估' }, screen: () => import('./AssessmentForm') },
    ReserveDetail: { options: { title: '预约详情' }, screen: () => import('./OrderAnswers') },
    AssessmentDetail: { options: { title: '评估详情' }, screen: () => import('./OrderAnswers') },
    WithdrawalRecord: { options: { title: '我的收益' }, screen: () => import('./Income') },
    BillDetail: { options: { title: '账单明细' }, screen: () => import('./Income') },
    WithdrawalDetail: {
      options: { title: '提现详情', headerShown: false },
      screen: () => import('./WithdrawalDetail'),
    },
    Withdrawal: { options: { title: '提现' }, screen: () => import('./Withdrawal') },
    AddAccount: { options: { title: '添加账号' }, screen: () => import('./AddAccount') },
    ApplyForm: {
      // The one route serves a first application and a later update. Only the type `update`
      // changes the title; missing params count as an application.
      options: ({ route }) => ({
        title: route.params?.type === 'update' ? '认证信息' : '资格认证',
      }),
      screen: () => import('./ApplyForm'),
    },
    PromotionDetail: {
      options: { ...defaultScreenOptions, title: '推广详情' },
      screen: () => import('./PromotionDetail'),
    },
    TaskComplate: { options: sideSheetOptions, screen: () => import('./TaskComplate') },
  },
  useNurse,
)
