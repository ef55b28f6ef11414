/*
 * Registers the screens of the meeting feature with their header options. Each screen's module
 * comes from a dynamic `import()` inside a function, so building this table doesn't load it. The
 * options are a plain object, or a function of the route where the title or the header depends on
 * the params.
 */
import { featureNavigator } from '@/components/featureNavigator'
import { defaultScreenOptions, sideSheetOptions } from '@/components/Header/screenOptions'
import type { MeetScreens } from '@/routes/routes'

/** Meetings, from the registration to the photos. */
export default featureNavigator<MeetScreens>({
  Mine: { options: { title: '我的报名' }, screen: () => import('./Mine') },
  MeetDetail: {
    options: { title: '会议详情', headerShown: false },
    // Gives the page an identity per meeting, so React Navigation can tell the page of one meeting
    // from that of another. Without it, opening a second meeting from the first could reuse the
    // open page with new params.
    getId: ({ params }) => params.id,
    screen: () => import('./Detail'),
  },
  HelperDetail: {
    // The options depend on the params, so they are worked out from the route. `||` replaces an
    // empty title as well as a missing one.
    options: ({ route }) => ({
      title: route.params.title || '会议指南',
      // With a `token`, the page is in an app's web view, which has its own header.
      headerShown: !route.params.token,
    }),
    screen: () => import('./HelperDetail'),
  },
  Accommodation: { options: { title: '住宿预定' }, screen: () => import('./Hotel/Accommodation') },
  AccommodationDetails: {
    options: { title: '酒店详情' },
    screen: () => import('./Hotel/AccommodationDetails'),
  },
  AccommodationOrder: {
    options: { title: '提交订单' },
    screen: () => import('./Hotel/AccommodationOrder'),
  },
  PayInfo: { options: { title: '缴费' }, screen: () => import('./PayInfo') },
  AddInvoice: { options: { title: '发票' }, screen: () => import('./AddInvoice') },
  Photo: { options: { title: '照片直播' }, screen: () => import('./Photo') },
  PhotoFilter: { options: sideSheetOptions, screen: () => import('./Photo/PhotoFilter') },
  PhotoRelated: { options: { title: '相关照片' }, screen: () => import('./Photo/PhotoRelated') },
  MeetForm: { options: { title: '报名表单' }, screen: () => import('./MeetForm') },
  MeetQuestionnaire: {
    options: { title: '问卷表单' },
    screen: () => import('./MeetQuestionnaire'),
  },
  MapDetail: {
    // `??` falls back only for a missing name; unlike the title of `HelperDetail`, an empty one is
    // kept.
    options: ({ route }) => ({ title: route.params.name ?? '会议指南' }),
    screen: () => import('./MapDetail'),
  },
  MeetCourse: {
    options: { title: '课程列表', headerShown: false },
    screen: () => import('./MeetCourse'),
  },
  ConfirmOrder: {
    options: { ...defaultScreenOptions, title: '订单详情' },
    screen: () => import('./ConfirmOrder'),
  },
  MeetSign: { options: { title: '会议签到' }, screen: () => import('./MeetSign') },
  MeetExpert: { options: { title: '大会专家' }, screen: () => import('./Expert/MeetExpert') },
  ExpertIntroduce: {
    options: { title: '嘉宾介绍' },
    screen: () => import('./Expert/ExpertIntroduce'),
  },
})
