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
import { useOtherTabs } from './otherTabs'
import { useAppPush } from './push'
import type { RootScreens } from './routes'
import { useSessionEvents } from './sessionEvents'

type RootRoute = {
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

/** In their order: the first one is where the app begins. A build leaves out what is false. */
const routes: Record<keyof RootScreens, RootRoute | false> = {
  Home: { options: feature, screen: lazyScreen(() => import('@/pages/Home')) },
  RealTime: { options: white('消息中心'), screen: lazyScreen(() => import('@/pages/RealTime')) },
  PlatformService: { options: white('平台服务包') },
  Query: { options: titled('期刊投稿'), screen: lazyScreen(() => import('@/pages/Query')) },
  Scientific: {
    options: titled('科研平台'),
    screen: lazyScreen(() => import('@/pages/Scientific')),
  },
  Rotation: { options: white('科室轮转') },
  Coupe: { options: white('健康科普'), screen: lazyScreen(() => import('@/pages/Coupe')) },
  DynamicDetail: {
    options: white('消息'),
    screen: lazyScreen(() => import('@/pages/DynamicDetail')),
  },
  NoticeMessageDetail: {
    options: titled('消息详情'),
    screen: lazyScreen(() => import('@/pages/NoticeMessageDetail')),
  },
  HomeSearch: {
    options: { ...feature, title: '搜索' },
    screen: lazyScreen(() => import('@/pages/HomeSearch')),
  },
  CourseFilter: {
    options: { ...sideSheetOptions, title: '课程筛选' },
    screen: lazyScreen(() => import('@/pages/CourseFilter')),
  },
  HomeScan: {
    options: overlaid,
    // In a browser, WeChat scans.
    screen: Platform.OS === 'web' ? undefined : lazyScreen(() => import('@/pages/HomeScan')),
  },
  Analysis: { options: white('医院分析') },
  Questionnaire: { options: feature, screen: lazyScreen(() => import('@/pages/Questionnaire')) },
  Plus: { options: white('互联网+护理') },
  Course: { options: withoutSwipe(white('课程')) },
  Meet: { options: white('会议') },
  Auth: { options: feature, screen: lazyScreen(() => import('@/pages/Auth')) },
  Exam: { options: white('考试') },
  Order: { options: white('我的订单') },
  InvoiceTitle: { options: white('发票抬头') },
  Invoice: { options: white('我的发票') },
  Collect: { options: feature, screen: lazyScreen(() => import('@/pages/Collect')) },
  Hospital: { options: white('我的医院') },
  Webcast: { options: withoutSwipe(white('直播')) },
  Setting: { options: feature, screen: lazyScreen(() => import('@/pages/Setting')) },
  Vip: { options: white('我的会员') },
  Promoter: { options: white('推广员') },
  Schedule: { options: white('排班') },
  TrainPlan: { options: white('培训计划') },
  Recruit: { options: white('招聘') },
  Task: { options: white('学习任务') },
  CourseTask: { options: white('课程任务') },
  Coupon: { options: white('我的优惠券') },
  FeeStatistics: { options: white('费用统计') },
  NurseQuality: { options: white('质量管理') },
  AILlb: { options: feature },
  WXAuth: Platform.OS === 'web' && { options: white('微信授权') },
  HotelOrder: Platform.OS !== 'web' && { options: white('酒店订单') },
  Activity: { options: white('活动') },
  Download: { options: feature, screen: lazyScreen(() => import('@/pages/Download')) },
  PdfView: { options: white('预览'), screen: lazyScreen(() => import('@/pages/PdfView')) },
  SingleSearch: {
    options: white('查询'),
    screen: lazyScreen(() => import('@/pages/SingleSearch')),
  },
  MultipleSearch: {
    options: white('查询'),
    screen: lazyScreen(() => import('@/pages/MultipleSearch')),
  },
  WebView: { options: feature, screen: lazyScreen(() => import('@/pages/WebView')) },
}

const Stack = createStackNavigator<RootScreens>()
const Empty = () => null

export default function RootNavigator() {
  useSessionEvents()
  useOtherTabs()
  useCheckApp()
  useOpenApp()
  useAppPush()
  useBrowserBack()
  return (
    <Stack.Navigator screenOptions={{ ...defaultScreenOptions, ...swipeRTL }}>
      {Object.entries(routes).map(
        ([name, route]) =>
          route && (
            <Stack.Screen
              key={name}
              name={name as keyof RootScreens}
              options={route.options}
              component={route.screen ?? Empty}
            />
          ),
      )}
    </Stack.Navigator>
  )
}
