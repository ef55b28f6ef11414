/*
 * Builds the app's outermost stack from one table, `routes`, which pairs each root screen with its
 * header options and its code. Heavy or rarely shared pages are given as imports that run on
 * demand, while most features bring a navigator of their own, which is imported here directly. The
 * component starts the app-wide listeners for the session, deep links, push and browser history,
 * and then turns the table into screens. `loadPage` reads the same table to fetch a page's code
 * before the page is shown. The order of the table matters only for its first entry, and `false`
 * takes a route out of a build.
 */
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack'
import type { ComponentType } from 'react'
import { Platform } from 'react-native'
import {
  defaultScreenOptions,
  sideSheetOptions,
  swipeRTL,
  whiteScreenOptions,
} from '@/components/Header/screenOptions'
import { type LazyComponent, lazyComponent, lazyLayout, lazyScreen } from '@/components/lazyScreen'
import Activity from '@/pages/Activity'
import Analysis from '@/pages/Analysis'
import Auth from '@/pages/Auth'
import Collect from '@/pages/Collect'
import Coupon from '@/pages/Coupon'
import Course from '@/pages/Course'
import CourseTask from '@/pages/CourseTask'
import Download from '@/pages/Download'
import Exam from '@/pages/Exam'
import FeeStatistics from '@/pages/FeeStatistics'
import Hospital from '@/pages/Hospital'
import Invoice from '@/pages/Invoice'
import InvoiceTitle from '@/pages/InvoiceTitle'
import Meet from '@/pages/Meet'
import NurseQuality from '@/pages/NurseQuality'
import Order from '@/pages/Order'
import Promoter from '@/pages/Promoter'
import Questionnaire from '@/pages/Questionnaire'
import Recruit from '@/pages/Recruit'
import Rotation from '@/pages/Rotation'
import Setting from '@/pages/Setting'
import Task from '@/pages/Task'
import TrainPlan from '@/pages/TrainPlan'
import Vip from '@/pages/Vip'
import Webcast from '@/pages/Webcast'
import type { findScreen } from '@/routes/paths'
import type { RootScreens, ScreenProps } from '@/routes/routes'
import { useCheckApp } from '@/startup/checkApp'
import { useBrowserHistory } from './browserHistory'
import { useOpenApp } from './deepLinks'
import { useOtherTabs } from './otherTabs'
import { useAppPush } from './push'
import { useLostUser, useSessionEvents } from './sessionEvents'

/**
 * The `Name` ties a route's params to its `getId` and its screen. Since `routes` is mapped over
 * all keys of `RootScreens`, a screen added there doesn't compile until it has an entry in the
 * table. Leaving out `screen` still registers the route, with a blank page; `false` registers
 * nothing, so the name can't be navigated to.
 */
type RootRoute<Name extends keyof RootScreens> = {
  options: StackNavigationOptions
  /** Gives each record a page of its own: a link to another record opens a new page over this one. */
  getId?: (screen: { params: RootScreens[Name] }) => string
  /** Without it, the page is empty. */
  screen?: LazyComponent<ScreenProps<RootScreens, Name>>
}

/** A feature's own navigator draws the headers of its screens. */
const feature: StackNavigationOptions = { headerShown: false }
const titled = (title: string): StackNavigationOptions => ({ title })
/**
 * The title comes after the spread, so it wins over one in the shared options.
 */
const white = (title: string): StackNavigationOptions => ({ ...whiteScreenOptions, title })
/** For a screen that shows the camera's picture: only the back button lies over it. */
const overlaid: StackNavigationOptions = {
  title: '',
  headerTransparent: true,
  headerStyle: { backgroundColor: 'transparent' },
}
/**
 * Returns a copy, because `feature` is shared by many routes and has to keep its gesture. The flag
 * comes last, so it also overrides one in the given options.
 */
const withoutSwipe = (options: StackNavigationOptions) => ({ ...options, gestureEnabled: false })

/** The app begins with the first route. A route that is `false` doesn't exist in this build. */
const routes: { [Name in keyof RootScreens]: RootRoute<Name> | false } = {
  Home: { options: feature, screen: lazyComponent(() => import('@/pages/Home')) },
  RealTime: { options: white('消息中心'), screen: lazyComponent(() => import('@/pages/RealTime')) },
  PlatformService: {
    options: white('平台服务包'),
    screen: lazyScreen(() => import('@/pages/PlatformService')),
  },
  Query: { options: titled('期刊投稿'), screen: lazyScreen(() => import('@/pages/Query')) },
  Scientific: {
    options: titled('科研平台'),
    screen: lazyScreen(() => import('@/pages/Scientific')),
  },
  Rotation: { options: feature, screen: Rotation },
  Coupe: { options: white('健康科普'), screen: lazyScreen(() => import('@/pages/Coupe')) },
  DynamicDetail: {
    options: white('消息'),
    // Opening message "8" from message "7" puts a second page on the stack, and back returns to
    // "7". Without an id, navigating from this route to itself would only give the open page new
    // params.
    getId: ({ params }) => params.id,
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
    // The web build opens WeChat's own scanner instead.
    screen: Platform.OS === 'web' ? undefined : lazyScreen(() => import('@/pages/HomeScan')),
  },
  Analysis: { options: feature, screen: Analysis },
  Questionnaire: { options: feature, screen: Questionnaire },
  // Like the schedule, loaded only when it is opened: its `index.tsx` imports much more code than those of the
  // other features.
  Plus: {
    options: { ...feature, title: '互联网+护理' },
    screen: lazyComponent(() => import('@/pages/Plus')),
  },
  Course: { options: withoutSwipe(feature), screen: Course },
  Meet: { options: feature, screen: Meet },
  Auth: { options: feature, screen: Auth },
  Exam: { options: feature, screen: Exam },
  Order: { options: feature, screen: Order },
  InvoiceTitle: { options: feature, screen: InvoiceTitle },
  Invoice: { options: feature, screen: Invoice },
  Collect: { options: feature, screen: Collect },
  Hospital: { options: feature, screen: Hospital },
  Webcast: { options: withoutSwipe(feature), screen: Webcast },
  Setting: { options: feature, screen: Setting },
  Vip: { options: feature, screen: Vip },
  Promoter: { options: feature, screen: Promoter },
  Schedule: {
    options: { ...feature, title: '排班' },
    screen: lazyComponent(() => import('@/pages/Schedule')),
  },
  TrainPlan: { options: feature, screen: TrainPlan },
  Recruit: { options: feature, screen: Recruit },
  Task: { options: feature, screen: Task },
  CourseTask: { options: feature, screen: CourseTask },
  Coupon: { options: feature, screen: Coupon },
  FeeStatistics: { options: feature, screen: FeeStatistics },
  NurseQuality: { options: feature, screen: NurseQuality },
  // An empty page that only its web address opens.
  AILlb: { options: feature },
  WXAuth: Platform.OS === 'web' && {
    options: { ...feature, title: '微信授权' },
    screen: lazyComponent(() => import('@/pages/WXAuth')),
  },
  HotelOrder: Platform.OS !== 'web' && {
    options: { ...feature, title: '住宿预订' },
    screen: lazyComponent(() => import('@/pages/HotelOrder')),
  },
  Activity: { options: feature, screen: Activity },
  Download: { options: feature, screen: Download },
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

/**
 * Starts loading the code of a page that an address leads to, without rendering anything. The
 * inner `screen` name is passed on, so that a feature can load that one screen too. Routes that
 * are `false` or have no screen, such as `AILlb`, are skipped.
 */
export function loadPage({ feature, screen }: ReturnType<typeof findScreen>) {
  const route = routes[feature]
  // `load` may return nothing, hence the second `?.`. No caller waits for the promise, so a failed
  // download would otherwise surface as an unhandled rejection.
  if (route) route.screen?.load(screen)?.catch(() => {})
}

const Stack = createStackNavigator<RootScreens>()
/**
 * Defined once, outside the component: a function created during rendering would be a new
 * component type each time, and React would mount the page anew.
 */
const Empty = () => null

/**
 * `Object.entries` loses the link between a name and its params, so the name, `getId` and the
 * component are cast below. The casts change nothing at run time: `getId` still receives the
 * params. The hooks stand before the return and run without conditions, as React requires the same
 * order in each render.
 */
export default function RootNavigator() {
  useSessionEvents()
  useLostUser()
  useOtherTabs()
  useCheckApp()
  // Navigates by name to `Course`, `Meet` or `Webcast`, so these three keys have to stay in
  // `routes`.
  useOpenApp()
  useAppPush()
  // In the web build, its effect reads the navigation's state to count the open pages. React runs
  // the effects of children first, so the stack rendered below has mounted by then.
  useBrowserHistory()
  // A route's own `options` override `screenOptions`: `Course` keeps `gestureEnabled: false`
  // whatever the defaults say. Within the defaults, `swipeRTL` is spread last and wins.
  return (
    <Stack.Navigator
      screenOptions={{ ...defaultScreenOptions, ...swipeRTL }}
      screenLayout={lazyLayout}
    >
      {Object.entries(routes).map(
        ([name, route]) =>
          route && (
            <Stack.Screen
              key={name}
              name={name as keyof RootScreens}
              options={route.options}
              getId={route.getId as (() => string) | undefined}
              component={(route.screen as ComponentType | undefined) ?? Empty}
            />
          ),
      )}
    </Stack.Navigator>
  )
}
