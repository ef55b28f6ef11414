/*
 * Maps the screens of the app to URLs and back, with one table of paths that `linking` serves in
 * both directions. Towards a URL, `openScreens` splits the navigation state into single screens
 * from the top down, and the first one whose path can be read back supplies the address. From a
 * URL, the library parses the path, and the focused screen gets a `params` object if it has none.
 * `findScreen` and `leadsTo` go through `linking` rather than the library, so they follow the same
 * rules. The table, the path base and both directions must stay in agreement, because a path that
 * doesn't parse counts as a screen without a URL.
 */
import {
  findFocusedRoute,
  getPathFromState,
  getStateFromPath,
  type LinkingOptions,
  type NavigationState,
  type PartialState,
  type PathConfigMap,
} from '@react-navigation/native'
import { config } from '@/config'
import type { RootScreens } from './routes'

/**
 * The path of every screen that has a URL in the web build. The names after ":" are parameters of the
 * screen, and so are those in the query. An `alias` opens the screen, too, but only links from outside
 * the app use it.
 */
const screens: PathConfigMap<RootScreens> = {
  Auth: {
    screens: {
      Login: { path: 'Auth/Login', alias: ['Auth/Register', 'Auth/AliOpenPass'] },
      Forget: 'Auth/Forget',
      Personal: 'Auth/Personal',
    },
  },
  Home: {
    screens: {
      Home: { path: 'home', alias: ['Home'] },
      Meeting: { path: 'meeting/list', alias: ['Meeting'] },
      Lesson: { path: 'course/list', alias: ['Course'] },
      Mine: 'user/info',
      AIChat: 'AIChat',
    },
  },
  Query: 'Module/Query',
  Scientific: 'Module/Scientific',
  HomeSearch: 'Home/Search',
  Coupe: 'Home/Coupe',
  DynamicDetail: 'Message/Detail',
  NoticeMessageDetail: 'RealTime/NoticeMessageDetail',
  RealTime: { screens: { Message: 'RealTime/Message', Dynamic: 'RealTime/Dynamic' } },
  Meet: {
    screens: {
      MeetDetail: 'meeting/detail/:id',
      Mine: 'user/signup',
      Photo: 'Meet/Photo',
      PhotoRelated: 'Meet/PhotoRelated',
      MeetQuestionnaire: 'Meet/Questionnaire',
      HelperDetail: 'Meet/Module',
      Accommodation: 'Meet/Accommodation',
      AccommodationDetails: 'Meet/AccommodationDetails',
      AccommodationOrder: 'Meet/AccommodationOrder',
      MeetSign: 'sign/:meetId/:meetName',
      PayInfo: 'Meet/PayInfo',
      AddInvoice: 'Meet/AddInvoice',
      MapDetail: 'Meet/MapDetail',
      MeetForm: 'Meet/Form',
      ConfirmOrder: 'Meet/ConfirmOrder',
      MeetExpert: 'Meet/Expert/:meetId',
      ExpertIntroduce: 'Meet/ExpertIntroduce/:meetId/:expertId',
    },
  },
  Webcast: {
    screens: {
      WebcastList: { path: 'video/list', alias: ['Webcast'] },
      WebcastDetail: { path: 'video/detail/:liveId', alias: ['video/detail/:liveId/*'] },
      WebcastForm: 'Webcast/Form',
    },
  },
  Course: {
    screens: {
      CourseDetail: 'course/detail/:id',
      ConfirmPay: 'Course/ConfirmPay',
      Mine: 'user/curriculum',
      MyCourseSearch: 'Course/MyCourseSearch',
      StudyReport: 'Course/StudyReport',
      StudyStatistcs: 'Course/StudyStatistcs',
      CourseShare: 'course/qvtShare/:shareCode',
    },
  },
  Order: { screens: { Detail: 'Order/Detail', Mine: 'user/order' } },
  Vip: {
    screens: {
      Pay: 'vip',
      IntroduceDetail: 'Vip/IntroduceDetail',
      InvestCode: 'Vip/InvestCode',
    },
  },
  Hospital: {
    screens: { List: 'Hospital/List', Detail: 'Hospital/Detail', Invite: 'Hospital/Invite' },
  },
  WXAuth: { screens: { Grant: 'WXAuth/Grant', Pay: 'WXAuth/Pay' } },
  Setting: {
    screens: {
      MainPage: 'Setting/MainPage',
      Security: 'Setting/Security',
      ChangePhoneStep1: 'Setting/Security/ChangePhoneStep1',
      ChangePhoneStep2: 'Setting/Security/ChangePhoneStep2',
      ChangePhoneStep3: 'Setting/Security/ChangePhoneStep3',
      CancelAccount: 'Setting/Security/CancelAccount',
      CancelAccountConfirm: 'Setting/Security/CancelAccountConfirm',
      Contact: 'Setting/Contact',
      About: 'Setting/About',
    },
  },
  Collect: { screens: { Mine: 'Collect/Mine' } },
  Plus: {
    screens: {
      Home: 'Module/Plus',
      NurseHome: 'Plus/NurseHome',
      ApplyForm: 'Plus/ApplyForm',
      ApprovalStatus: 'Plus/ApprovalStatus',
      MyOrders: 'Plus/MyOrders',
      SearchOrder: 'Plus/SearchOrder',
      OrderDetail: 'Plus/OrderDetail',
      InsuranceDetail: 'Plus/InsuranceDetail',
      TaskComplate: 'Plus/TaskComplate',
      NurseDetail: 'Plus/NurseDetail',
      NurseRecord: 'Plus/NurseRecord',
      MedicalCollection: 'Plus/MedicalCollection',
      EditForm: 'Plus/EditForm',
      AssessmentForm: 'Plus/AssessmentForm',
      ReserveDetail: 'Plus/ReserveDetail',
      AssessmentDetail: 'Plus/AssessmentDetail',
      WithdrawalRecord: 'Plus/WithdrawalRecord',
      BillDetail: 'Plus/BillDetail',
      WithdrawalDetail: 'Plus/WithdrawalDetail',
      AddAccount: 'Plus/AddAccount',
      Withdrawal: 'Plus/Withdrawal',
      EvaluateList: 'Plus/EvaluateList',
    },
  },
  Exam: {
    screens: {
      Mine: 'Module/Exam',
      MockExam: 'Exam/MockExam',
      RealExam: 'Exam/RealExam',
      ExamDetail: 'Exam/Detail',
      QuestionDetail: 'Exam/Practice/QuestionDetail',
      Result: 'Exam/Result',
      ResultDetail: 'Exam/ResultDetail',
      Introduce: 'Exam/Introduce',
      Qrcode: 'Exam/Qrcode',
      Admin: 'Exam/Admin/ExamPaper',
      AdminQrcode: 'Exam/Admin/ExamQrcode',
      MineQuestion: 'Exam/MineQuestion',
      PracticeRecord: 'Exam/PracticeRecord',
      MineScore: 'Exam/MineScore',
      ScoreDetail: 'Exam/ScoreDetail',
      BattleRoom: 'Exam/BattleRoom',
      CreateRoom: 'Exam/BattleRoom/CreateRoom',
      RoomDetail: 'Exam/BattleRoom/RoomDetail',
      Ranking: 'Exam/BattleRoom/Ranking',
    },
  },
  Rotation: {
    screens: {
      RotationList: 'Module/Rotation',
      Record: 'Rotation/Record',
      Apply: 'Rotation/Apply',
    },
  },
  TrainPlan: {
    screens: {
      PlanList: 'HModule/Plan',
      AddPlan: 'Plan/Add',
      PlanDetail: 'Plan/Detail',
      CompletePlan: 'Plan/Complete',
    },
  },
  Questionnaire: {
    screens: {
      MainPage: 'HModule/Questionnaire',
      FormPage: 'HModule/FormPage',
      FormDetail: 'HModule/FormDetail',
      PFDIFormDetail: 'HModule/PFDIFormDetail',
      Detail: 'Questionnaire/Detail',
    },
  },
  Recruit: {
    screens: {
      RecruitList: 'Module/Recruit',
      PersonInfo: 'Recruit/PersonInfo',
      PositionDetail: 'Recruit/PositionDetail',
      Resume: 'Recruit/Resume',
      RecentView: 'Recruit/RecentView',
      SubmitForm: 'Recruit/SubmitForm',
    },
  },
  Invoice: { screens: { Mine: 'user/invoice', Detail: 'Invoice/Detail' } },
  InvoiceTitle: {
    screens: {
      Mine: 'user/title',
      Detail: 'InvoiceTitle/Detail',
      TitleEdit: 'InvoiceTitle/TitleEdit',
    },
  },
  Schedule: {
    screens: {
      MainPage: 'Schedule/MainPage',
      MenuPage: 'Schedule/MenuPage',
      PersonList: 'Schedule/PersonList',
      CreateSchedule: 'Schedule/CreateSchedule',
      WishList: 'Schedule/WishList',
      ScheduleCheck: 'Schedule/ScheduleCheck',
      ShiftSetting: 'Schedule/ShiftSetting',
      WorkGroup: 'Schedule/WorkGroup',
      GroupManage: 'Schedule/GroupManage',
      CreateWorkTime: 'Schedule/GroupManage/CreateWorkTime',
      ScheduleManage: 'Schedule/ScheduleManage',
      Approve: 'Schedule/Approve',
      AskLeaveDetail: { path: 'Schedule/Approve/AskLeaveDetail', alias: ['AskLeaveDetail'] },
      ShiftScheduleDetail: {
        path: 'Schedule/Approve/ShiftScheduleDetail',
        alias: ['ShiftScheduleDetail'],
      },
      OverTimeDetail: { path: 'Schedule/Approve/OverTimeDetail', alias: ['OverTimeDetail'] },
      ChangeClassDetail: {
        path: 'Schedule/Approve/ChangeClassDetail',
        alias: ['ChangeClassDetail'],
      },
      Summary: 'Schedule/Summary',
      PersonalSummary: 'Schedule/PersonalSummary',
      SetPage: 'Schedule/SetPage',
      ShiftPattern: 'Schedule/SetPage/ShiftPattern',
      HourUnit: 'Schedule/SetPage/HourUnit',
      SetSaveOwe: 'Schedule/SetPage/SetSaveOwe',
      VacationType: {
        path: 'Schedule/SetPage/VacationType',
        alias: ['Schedule/SetPage/AddVacationType'],
      },
      WxNotice: 'Schedule/SetPage/WxNotice',
      ShiftSchedule: 'Schedule/ShiftSchedule',
      ShiftScheduleForm: 'Schedule/ShiftScheduleForm',
      OverTime: 'Schedule/OverTime',
      AskLeave: 'Schedule/AskLeave',
    },
  },
  Analysis: {
    screens: {
      AnalysisHome: 'Analysis/AnalysisHome',
      Assessment: 'Analysis/Assessment',
      Train: 'Analysis/Train',
      Course: 'Analysis/Course',
      Meeting: 'Analysis/Meeting',
    },
  },
  Task: {
    screens: {
      MyTask: { path: 'Task/MyTask', alias: ['Task/Detail'] },
      TaskDetail: 'Task/TaskDetail',
    },
  },
  CourseTask: {
    screens: {
      CourseTaskList: 'CourseTask/CourseTaskList',
      CourseSelect: 'CourseTask/CourseSelect',
    },
  },
  FeeStatistics: { screens: { FeeStatistics: 'Fee/statistics' } },
  Activity: {
    screens: { Home: 'Activity/Home', VIP: 'Activity/VIP', Exchange: 'Activity/Exchange' },
  },
  Download: { screens: { AppDownload: 'download', GoodsDownload: 'goods/download' } },
  AILlb: 'AILlb',
}

/**
 * The navigation holds complete states, while a parsed URL gives partial ones. In those `index`
 * and the nested `state` may be absent, so `openScreens` has a default for each.
 */
type State = NavigationState | PartialState<NavigationState>

/** Keeps the parameters that a URL can hold, and drops callbacks, records and flags that aren't set. */
const writableParams = (params: object = {}) =>
  Object.fromEntries(
    Object.entries(params).filter(
      ([, value]) => value === true || typeof value === 'string' || typeof value === 'number',
    ),
  )

/** Creates the state of a route that has none yet: its parameters contain the name of the screen to open. */
const pending = (
  params: { screen?: string; params?: object } = {},
): PartialState<NavigationState> | undefined =>
  params.screen ? { routes: [{ name: params.screen, params: params.params }] } : undefined

/** Yields the open screens, from the top one down, each in a state of its own. */
function* openScreens({
  routes,
  index = routes.length - 1,
}: State): Generator<PartialState<NavigationState>> {
  // Routes after `index` are left out, as tabs to the right of the current one would be: A, B and
  // C with index 1 yield B, then A. `slice` makes a copy, so `reverse` doesn't reorder the array
  // that the navigation owns. The default for `state` covers a feature whose navigator hasn't
  // rendered yet: Plus with `{ screen: 'OrderDetail', params: { id: '7' } }` is treated as if
  // OrderDetail were already open in it.
  for (const { name, params, state = pending(params) } of routes.slice(0, index + 1).reverse()) {
    // A route without a nested state is a screen, and keeps just the parameters that survive in a
    // URL. `false` is dropped, because it would come back as the text "false", which counts as
    // true. A route with nested screens is repeated around each of them without its own
    // parameters, so that each result has a single branch from the root to one screen.
    if (!state) yield { routes: [{ name, params: writableParams(params) }] }
    else for (const inner of openScreens(state)) yield { routes: [{ name, state: inner }] }
  }
}

/** Converts the URLs of the web build to states of the navigation, and back. */
export const linking = {
  prefixes: [],
  config: { path: config.routerBase, screens },
  // Returns undefined if no path of the table matches, or if the path lies outside the base in
  // `options.path`. Callers have to handle that.
  getStateFromPath(path, options) {
    // This calls the imported function of the library and not the method itself, since a method's
    // name isn't in scope in its own body.
    const state = getStateFromPath(path, options)
    // The focused route is the innermost one: for "meeting/detail/12" it is MeetDetail and not
    // Meet. The change is made in place, so the returned state contains it. Parent routes stay
    // without `params`.
    const route = state && findFocusedRoute(state)
    // A link may have lost its query, but screens rely on `params`.
    if (route) route.params ??= {}
    return state
  },
  /** For a screen without a URL, such as a search picker, returns the path of the screen below it. */
  getPathFromState(state, options) {
    // The screens are produced on demand, and the loop ends at the first one that has a URL. Those
    // further down are not converted.
    for (const screen of openScreens(state)) {
      // The same `options` must serve both calls, because the base that is put in front of the
      // path here has to be removed again when it is parsed.
      const path = getPathFromState(screen, options)
      // The library builds a path from the route's name if the table has none. SingleSearch above
      // Meet/AddInvoice first gives "/SingleSearch", which matches nothing, so the next round
      // returns the path of AddInvoice with its query.
      if (getStateFromPath(path, options)) return path
    }
    // Reached if none of the open screens has a URL, or if the state has no routes. The address is
    // then the base of the site.
    return options?.path || '/'
  },
} satisfies LinkingOptions<RootScreens>

/** Finds the feature and the screen that a URL opens. Returns Home for a URL that leads to no screen. */
export function findScreen({ pathname, search }: Pick<URL, 'pathname' | 'search'>) {
  // The last route of the root is the feature. "course/list" therefore gives Home with the screen
  // Lesson, because that list is a tab, but "course/detail/5" gives Course with CourseDetail.
  const feature = linking.getStateFromPath(pathname + search, linking.config)?.routes.at(-1)
  // `screen` is undefined for a feature that is itself a screen, such as Query, and also for an
  // unknown URL. That tells an unknown URL apart from "home", which gives Home for both. The cast
  // is needed because the library types route names as plain text.
  return {
    feature: (feature?.name ?? 'Home') as keyof RootScreens,
    screen: feature?.state?.routes.at(-1)?.name,
  }
}

/** WeChat adds these parameters to links that are shared in it. */
const ADDED_BY_WECHAT = ['from', 'isappinstalled', 'nsukey', 'scene', 'clicktime', 'enterid']

/** Whether a URL leads to the top screen of a state, with the same parameters. */
export function leadsTo({ pathname, search }: Pick<URL, 'pathname' | 'search'>, state: State) {
  // Parsing turns an alias into its screen, so "Auth/Register" and "Auth/Login" both become Login,
  // and are written with the same path below.
  const opened = linking.getStateFromPath(pathname + search, linking.config)
  // Without this check there would be no state to write as an address.
  if (!opened) return false
  // A screen may have several URLs, so both are compared in the form that the app writes.
  const [path, params] = addressOf(opened)
  // If the top screen has no URL, this is the address of the nearest one below that has. A URL
  // thus still leads to a form while a search picker covers it.
  const [shownPath, shownParams] = addressOf(state)
  // After a sign-in or a payment, WeChat returns without the screen's parameters.
  return path === shownPath && (params === shownParams || opened.routes[0]?.name === 'WXAuth')
}

/**
 * Returns the path and the query of a state in a form that can be compared as text. Types don't
 * matter: an `id` of 12 set by the app and the "12" from a URL are written alike.
 */
function addressOf(state: State) {
  // Values are percent-encoded when the path is written, so a "?" within a parameter doesn't split
  // it. Without a query the second part is undefined, which gives an empty set of parameters.
  const [path, query] = linking.getPathFromState(state, linking.config).split('?')
  const params = new URLSearchParams(query)
  // Unknown names in a query become parameters of the screen when the URL is parsed, so they would
  // otherwise make a shared link differ from the page it opened. Deleting an absent name does
  // nothing.
  for (const name of ADDED_BY_WECHAT) params.delete(name)
  // The order of parameters depends on who wrote the link: "type=REAL&id=3" and "id=3&type=REAL"
  // both become the latter.
  params.sort()
  // For "Plus/OrderDetail?scene=1&id=7" the second element is "id=7". It is an empty text if no
  // parameters remain, so two screens without any compare as equal.
  return [path, params.toString()]
}
