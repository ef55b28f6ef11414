import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack'
import type { ComponentType } from 'react'
import { Platform } from 'react-native'
import {
  defaultScreenOptions,
  sideSheetOptions,
  swipeRTL,
  whiteScreenOptions,
} from '@/components/Header/screenOptions'
import { lazyScreen } from '@/components/lazyScreen'
import { useCheckApp } from '@/startup/checkApp'
import { useBrowserBack } from './browserBack'
import { useOpenApp } from './deepLinks'
import { useAppPush } from './push'
import type { RootScreens } from './routes'
import { useSessionEvents } from './sessionEvents'

type RootRoute = {
  name: keyof RootScreens
  options: StackNavigationOptions
  /** Features still to come show an empty page under their title. */
  screen?: ComponentType
}

/** A feature's own navigator draws the headers of its screens. */
const feature: StackNavigationOptions = { headerShown: false }
const titled = (title: string): StackNavigationOptions => ({ title })
const white = (title: string): StackNavigationOptions => ({ ...whiteScreenOptions, title })
/** Only the back button, over the picture of a camera. */
const overlaid: StackNavigationOptions = {
  title: '',
  headerTransparent: true,
  headerStyle: { backgroundColor: 'transparent' },
}
const withoutSwipe = (options: StackNavigationOptions) => ({ ...options, gestureEnabled: false })

/** The routes of every build, in their order; the first one is where the app begins. */
const routes: RootRoute[] = [
  { name: 'Home', options: feature, screen: lazyScreen(() => import('@/pages/Home')) },
  {
    name: 'RealTime',
    options: white('消息中心'),
    screen: lazyScreen(() => import('@/pages/RealTime')),
  },
  { name: 'PlatformService', options: white('平台服务包') },
  { name: 'Query', options: titled('期刊投稿'), screen: lazyScreen(() => import('@/pages/Query')) },
  {
    name: 'Scientific',
    options: titled('科研平台'),
    screen: lazyScreen(() => import('@/pages/Scientific')),
  },
  { name: 'Rotation', options: white('科室轮转') },
  { name: 'Coupe', options: white('健康科普'), screen: lazyScreen(() => import('@/pages/Coupe')) },
  {
    name: 'DynamicDetail',
    options: white('消息'),
    screen: lazyScreen(() => import('@/pages/DynamicDetail')),
  },
  {
    name: 'NoticeMessageDetail',
    options: titled('消息详情'),
    screen: lazyScreen(() => import('@/pages/NoticeMessageDetail')),
  },
  {
    name: 'HomeSearch',
    options: { ...feature, title: '搜索' },
    screen: lazyScreen(() => import('@/pages/HomeSearch')),
  },
  {
    name: 'CourseFilter',
    options: { ...sideSheetOptions, title: '课程筛选' },
    screen: lazyScreen(() => import('@/pages/CourseFilter')),
  },
  {
    name: 'HomeScan',
    options: overlaid,
    // In a browser, WeChat scans.
    screen: Platform.OS === 'web' ? undefined : lazyScreen(() => import('@/pages/HomeScan')),
  },
  { name: 'Analysis', options: white('医院分析') },
  {
    name: 'Questionnaire',
    options: feature,
    screen: lazyScreen(() => import('@/pages/Questionnaire')),
  },
  { name: 'Plus', options: white('互联网+护理') },
  { name: 'Course', options: withoutSwipe(white('课程')) },
  { name: 'Meet', options: white('会议') },
  { name: 'Auth', options: feature, screen: lazyScreen(() => import('@/pages/Auth')) },
  { name: 'Exam', options: white('考试') },
  { name: 'Order', options: white('我的订单') },
  { name: 'InvoiceTitle', options: white('发票抬头') },
  { name: 'Invoice', options: white('我的发票') },
  { name: 'Collect', options: feature, screen: lazyScreen(() => import('@/pages/Collect')) },
  { name: 'Hospital', options: white('我的医院') },
  { name: 'Webcast', options: withoutSwipe(white('直播')) },
  { name: 'Setting', options: feature, screen: lazyScreen(() => import('@/pages/Setting')) },
  { name: 'Vip', options: white('我的会员') },
  { name: 'Promoter', options: white('推广员') },
  { name: 'Schedule', options: white('排班') },
  { name: 'TrainPlan', options: white('培训计划') },
  { name: 'Recruit', options: white('招聘') },
  { name: 'Task', options: white('学习任务') },
  { name: 'CourseTask', options: white('课程任务') },
  { name: 'Coupon', options: white('我的优惠券') },
  { name: 'FeeStatistics', options: white('费用统计') },
  { name: 'NurseQuality', options: white('质量管理') },
  { name: 'AILlb', options: feature },
  Platform.OS === 'web'
    ? { name: 'WXAuth', options: white('微信授权') }
    : { name: 'HotelOrder', options: white('酒店订单') },
  { name: 'Activity', options: white('活动') },
  { name: 'Download', options: feature, screen: lazyScreen(() => import('@/pages/Download')) },
  { name: 'PdfView', options: white('预览'), screen: lazyScreen(() => import('@/pages/PdfView')) },
  {
    name: 'SingleSearch',
    options: white('查询'),
    screen: lazyScreen(() => import('@/pages/SingleSearch')),
  },
  {
    name: 'MultipleSearch',
    options: white('查询'),
    screen: lazyScreen(() => import('@/pages/MultipleSearch')),
  },
  { name: 'WebView', options: feature, screen: lazyScreen(() => import('@/pages/WebView')) },
]

const Stack = createStackNavigator<RootScreens>()
const Empty = () => null

export default function RootNavigator() {
  useSessionEvents()
  useCheckApp()
  useOpenApp()
  useAppPush()
  useBrowserBack()
  return (
    <Stack.Navigator screenOptions={{ ...defaultScreenOptions, ...swipeRTL }}>
      {routes.map(({ name, options, screen = Empty }) => (
        <Stack.Screen key={name} name={name} options={options} component={screen} />
      ))}
    </Stack.Navigator>
  )
}
