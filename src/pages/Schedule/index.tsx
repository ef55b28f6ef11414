import { featureNavigator } from '@/components/featureNavigator'
import { defaultScreenOptions } from '@/components/Header/screenOptions'
import type { ScheduleScreens } from '@/routes/routes'
import { useDepartment } from './useDepartment'

/** The shifts of a department, and the applications of its nurses. */
export default featureNavigator<ScheduleScreens>(
  {
    MainPage: { options: { title: '我的排班' }, screen: () => import('./MainPage') },
    MenuPage: {
      options: { ...defaultScreenOptions, title: '排班管理' },
      screen: () => import('./MenuPage'),
    },
    PersonList: { options: { title: '科室人员' }, screen: () => import('./PersonList') },
    CreateSchedule: {
      options: { title: '排班发起', headerShown: false },
      screen: () => import('./CreateSchedule'),
    },
    WishList: { options: { title: '期望排班' }, screen: () => import('./WishList') },
    ScheduleCheck: { options: { title: '排班检查' }, screen: () => import('./ScheduleCheck') },
    ShiftSetting: { options: { title: '轮班设置' }, screen: () => import('./ShiftSetting') },
    AutoSchedule: { options: { title: '自动排班' }, screen: () => import('./AutoSchedule') },
    ScheduleRules: { options: { title: '排班规则' }, screen: () => import('./ScheduleRules') },
    WorkTypeLimit: {
      options: { title: '班种与人数限制' },
      screen: () => import('./WorkTypeLimit'),
    },
    WorkGroup: { options: { title: '班种组合' }, screen: () => import('./WorkGroup') },
    GroupManage: { options: { title: '班种管理' }, screen: () => import('./GroupManage') },
    CreateWorkTime: { options: { title: '添加班种' }, screen: () => import('./CreateWorkTime') },
    ScheduleManage: {
      options: { title: '班种管理' },
      screen: () => import('./GroupManage/ScheduleManage'),
    },
    ShiftSchedule: { options: { title: '调班申请' }, screen: () => import('./ShiftSchedule') },
    ShiftScheduleForm: {
      options: { title: '调班申请' },
      screen: () => import('./ShiftSchedule/Form'),
    },
    ShiftScheduleDetail: {
      options: { ...defaultScreenOptions, title: '调班申请' },
      screen: () => import('./ShiftSchedule/Detail'),
    },
    OverTime: { options: { title: '加扣班申请' }, screen: () => import('./OverTime') },
    OverTimeForm: { options: { title: '加扣班申请' }, screen: () => import('./OverTime/Form') },
    OverTimeDetail: {
      options: { ...defaultScreenOptions, title: '加扣班申请' },
      screen: () => import('./OverTime/Detail'),
    },
    AskLeave: { options: { title: '请假申请' }, screen: () => import('./AskLeave') },
    AskLeaveForm: { options: { title: '请假申请' }, screen: () => import('./AskLeave/Form') },
    AskLeaveDetail: {
      options: { ...defaultScreenOptions, title: '请假申请' },
      screen: () => import('./AskLeave/Detail'),
    },
    ChangeClass: { options: { title: '改班申请' }, screen: () => import('./ChangeClass') },
    ChangeClassForm: { options: { title: '改班申请' }, screen: () => import('./ChangeClass/Form') },
    ChangeClassDetail: {
      options: { ...defaultScreenOptions, title: '改班申请' },
      screen: () => import('./ChangeClass/Detail'),
    },
    Approve: { options: { title: '审批' }, screen: () => import('./Approve') },
    SetPage: { options: { title: '排班设置' }, screen: () => import('./SetPage') },
    ShiftPattern: {
      options: { title: '排班模式' },
      screen: () => import('./SetPage/ShiftPattern'),
    },
    HourUnit: { options: { title: '工时单位' }, screen: () => import('./SetPage/HourUnit') },
    SetSaveOwe: { options: { title: '存欠设置' }, screen: () => import('./SetPage/SetSaveOwe') },
    VacationType: { options: { title: '假期类型' }, screen: () => import('./VacationType') },
    WxNotice: { options: { title: '排班微信通知' }, screen: () => import('./SetPage/WxNotice') },
    PersonalSummary: { options: { title: '个人统计' }, screen: () => import('./PersonalSummary') },
    Summary: { options: { title: '统计' }, screen: () => import('./Summary') },
    MonthlyStatistics: {
      options: { title: '月度小时数' },
      screen: () => import('./MonthlyStatistics'),
    },
    MonthlyStatisticsEdit: {
      options: { title: '编辑月度统计' },
      screen: () => import('./MonthlyStatisticsEdit'),
    },
  },
  useDepartment,
)
