import type {
  CompositeScreenProps,
  NavigatorScreenParams,
  ParamListBase,
} from '@react-navigation/native'
import type { StackScreenProps } from '@react-navigation/stack'
import type { CourseQuery } from '@/services/course/types'
import type { ShowScore, StartType } from '@/services/exam/types'
import type { HotelBooking, MeetStatus, PhotoFilter } from '@/services/meet/types'
import type { WebPayType } from '@/services/payment'
import type { DepartmentFilter, MemberFilter } from '@/services/plan/plans'
import type { ServiceStatus } from '@/services/plus/types'
import type { ShiftType } from '@/services/schedule/shiftRecords'
import type { MonthlyHoursRecord } from '@/services/schedule/statistics'
import type { InvoiceTitleRecord } from '@/services/user'

// Every route of the app, with its screens and their parameters. The URLs of the web build hold only texts,
// so a parameter that can come from a URL is a text, or has one of these two types:

type Numeric = number | `${number}`
type Flag = boolean | 'true'

/** For pages that the apps show in a web view. `token` signs the user in there (see `PlatformPage`). */
type PlatformPageParams = { token?: string }

/** A route with several screens. It opens the first one unless another is named. */
type Nested<Screens extends object> = NavigatorScreenParams<Screens> | undefined

export type RootScreens = {
  Home: Nested<HomeTabs>
  RealTime: Nested<MessageTabs>
  PlatformService: undefined
  Query: undefined
  Scientific: undefined
  Rotation: Nested<RotationScreens>
  Coupe: undefined
  /** `hasOpened`: the article's only file has been opened automatically, which happens once. */
  DynamicDetail: { id: string; hasOpened?: Flag }
  NoticeMessageDetail: { id: string }
  /** `keyword`: the last search, for a reload of the page. */
  HomeSearch: { keyword?: string } | undefined
  CourseFilter: LessonFilter
  /** `side`: whether an examiner or a candidate scans. Absent if the user comes from Home. */
  HomeScan: { side?: ScanSide } | undefined
  Analysis: Nested<AnalysisScreens>
  Questionnaire: Nested<QuestionnaireScreens>
  Plus: Nested<PlusScreens>
  Course: Nested<CourseScreens>
  Meet: Nested<MeetScreens>
  Auth: Nested<AuthScreens>
  Exam: Nested<ExamScreens>
  Order: Nested<OrderScreens>
  InvoiceTitle: Nested<InvoiceTitleScreens>
  Invoice: Nested<InvoiceScreens>
  Collect: Nested<CollectScreens>
  Hospital: Nested<HospitalScreens>
  Webcast: Nested<WebcastScreens>
  Setting: Nested<SettingScreens>
  Vip: Nested<VipScreens>
  Promoter: Nested<PromoterScreens>
  Schedule: Nested<ScheduleScreens>
  TrainPlan: Nested<TrainPlanScreens>
  Recruit: Nested<RecruitScreens>
  Task: Nested<TaskScreens>
  CourseTask: Nested<CourseTaskScreens>
  Coupon: Nested<CouponScreens>
  FeeStatistics: Nested<FeeStatisticsScreens>
  NurseQuality: Nested<NurseQualityScreens>
  AILlb: undefined
  /** In the web build only. */
  WXAuth: Nested<WXAuthScreens>
  /** In the installed apps only. */
  HotelOrder: Nested<HotelOrderScreens>
  Activity: Nested<ActivityScreens>
  Download: Nested<DownloadScreens>
  PdfView: { url: string; name?: string }
  SingleSearch: SingleSearch
  MultipleSearch: MultipleSearch
  WebView: undefined
}

/** The arguments that follow the name of a route in `navigate`: its parameters, if it has any. */
export type RouteParams<Route extends keyof RootScreens> = undefined extends RootScreens[Route]
  ? [params?: RootScreens[Route]]
  : [params: RootScreens[Route]]

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RootScreens {}
  }
}

/** The props of a feature's screen. Their `navigation` opens the feature's other screens and every route. */
export type ScreenProps<
  Screens extends ParamListBase,
  Name extends keyof Screens & string,
> = CompositeScreenProps<StackScreenProps<Screens, Name>, StackScreenProps<RootScreens>>

// Home and what it leads to ----------------------------------------------------------------------

export type LessonFilter = Pick<
  CourseQuery,
  'dataType' | 'isFree' | 'orderBy' | 'isAsc' | 'courseType'
>

export type HomeTabs = {
  Home: undefined
  Meeting: undefined
  AIChat: undefined
  Lesson: { filter?: LessonFilter } | undefined
  Mine: undefined
}

export type MessageTabs = { Message: undefined; Dynamic: undefined }

export type CollectScreens = { Mine: undefined }

export type DownloadScreens = { AppDownload: undefined; GoodsDownload: undefined }

// The user's account -----------------------------------------------------------------------------

export type AuthScreens = {
  /** `back`: returns to the previous screen after the sign-in, and not to Home. */
  Login: { back?: Flag } | undefined
  /** `reset`: the user is signed in, and changes her password. */
  Forget: { reset?: Flag } | undefined
  Personal: PersonalParams | undefined
}

type PersonalParams = {
  back?: Flag
  /** The profile has to be completed first, so the header has no back button. */
  isEmpty?: Flag
  /** "N2" also binds a phone number, "R" asks only what a resume needs. */
  type?: string
  /** Hides the button that leads to the sign-in with another account. */
  hideEx?: Flag
}

export type SettingScreens = {
  MainPage: undefined
  Security: undefined
  ChangePhoneStep1: undefined
  ChangePhoneStep2: undefined
  ChangePhoneStep3: { cellPhone: string }
  Contact: undefined
  About: undefined
  CancelAccount: undefined
  CancelAccountConfirm: { cellPhone: string }
}

// Meetings and webcasts --------------------------------------------------------------------------

export type MeetScreens = {
  Mine: undefined
  MeetDetail: { id: string }
  /** `id` names a resource of the meeting, `tile` a block that its organiser has laid out. */
  HelperDetail: {
    id?: string
    meetId?: string
    tile?: string
    title?: string
  } & PlatformPageParams
  Accommodation: { id: string }
  /** `select`: the hotel's index in the meeting's list, which links from outside the app use. */
  AccommodationDetails: { id: string; hotelId?: string; select?: Numeric }
  AccommodationOrder: { id: string }
  PayInfo: { id: string; liveId?: string; meetingStatus?: MeetStatus }
  AddInvoice: { id: string; docNo: string; liveId?: string; invoiceTypeLimit?: string }
  /** `id` names the album. */
  Photo: { id: string; filter?: PhotoFilter }
  PhotoFilter: {
    id: string
    filter: PhotoFilter
    initFilter: PhotoFilter
    timeRange: { label: string; value: string }[]
  }
  /** `filter` selects one photo. It isn't part of the URL. */
  PhotoRelated: { filter?: PhotoFilter & { liveId: string } }
  MeetForm: {
    id: string
    /**
     * 1: the user is registered, and can cancel. Once the form has loaded, the server's record decides
     * instead, because the URL may have come from a colleague.
     */
    cancel?: Numeric
    /** The type that a link from outside the app has preselected. The user can choose another one. */
    registrationType?: Numeric
  }
  MeetQuestionnaire: { meetId: string; formId: string }
  /** `id` names a resource of the meeting. */
  MapDetail: { id: string; name?: string }
  MeetCourse: undefined
  /** `id` is the order's number. */
  ConfirmOrder: { id: string; liveId?: string }
  /** `isNeedSignByHand`: "Y" asks for a signature. */
  MeetSign: { meetId: string; meetName?: string; isNeedSignByHand?: string }
  MeetExpert: { meetId: string }
  ExpertIntroduce: { expertId: string; meetId: string }
}

export type WebcastScreens = {
  WebcastList: undefined
  /** `wxError`: signing in by WeChat has failed and is not tried again. */
  WebcastDetail: { liveId: string; wxError?: string }
  WebcastForm: { liveId: string; needLogin?: string }
}

export type HotelOrderScreens = { List: undefined }

// Courses and learning ---------------------------------------------------------------------------

/** The task for which a course is studied. The study records contain its id. */
type StudyTask = { courseTaskId?: string; internshipTaskId?: string }

/** A course, and what it is studied for. `meetId`: the meeting that offers it. */
export type OpenedCourse = StudyTask & { id: string; meetId?: string }

export type CourseScreens = {
  Mine: undefined
  MyCourseSearch: { meetId: string; resourceColumnId: string } | undefined
  /** `shadeCode`: the code of the share link that led here. */
  CourseDetail: OpenedCourse & { shadeCode?: string }
  ConfirmPay: OpenedCourse
  StudyReport: PlatformPageParams | undefined
  StudyStatistcs: undefined
  /** `env` "web" asks to open the link again in WeChat. */
  CourseShare: { shareCode: string; env?: string }
}

export type TaskScreens = { MyTask: undefined; TaskDetail: { targetId: string } }

export type CourseTaskScreens = {
  CourseTaskList: undefined
  /** `courseIds` and `courseNames` are lists in the same order, separated by ",". */
  CourseSelect: { courseIds: string; courseNames: string; courseTaskId: string; taskName?: string }
}

// Exams ------------------------------------------------------------------------------------------

export type ExamType = 'MEETING' | 'MOCK' | 'REAL' | 'COURSE' | 'BATTLE'

export type ScanSide = 'examiner' | 'candidate'

type Paper = {
  id: string
  type?: ExamType
  meetId?: string
  name?: string
  startType?: StartType
}

export type ExamScreens = {
  /** `tip`: the notice, whose lines are separated by the word "index". */
  Introduce: Paper & { testEndDate?: string; tip?: string }
  /** `id` names the answered paper or the practice ("QUESTION"). */
  Result: Omit<Paper, 'type'> & {
    type?: ExamType | 'QUESTION'
    showScore?: ShowScore
    isFromHome?: Flag
  }
  /** `index`: the question to start with, from 0. */
  ResultDetail: { id: string; type?: ExamType | 'QUESTION'; meetId?: string; index?: Numeric }
  Mine: undefined
  MineQuestion: undefined
  PracticeRecord: undefined
  MockExam: { examId?: string } | undefined
  QuestionDetail: {
    questionType: string | number
    questionTag?: string
    type?: 'QUESTION'
    /** "SEQ" practises in order, anything else at random. */
    uuid?: string
  }
  /** The paper that the user has just submitted. It is shown as taken while the list is still loading. */
  RealExam: { examId?: string; finalScore?: Numeric; answerId?: string } | undefined
  ExamDetail: {
    id: string
    /** Absent if only the id is known, as after a scan. The device remembers the type of a paper. */
    type?: ExamType
    meetId?: string
    courseId?: string
    battleRoomId?: string
    isFromHome?: Flag
  }
  /** `scanType` "R" asks for another attempt. */
  Qrcode: Paper & { scanType?: 'U' | 'R' }
  Admin: undefined
  AdminQrcode: Pick<Paper, 'id' | 'name' | 'startType'>
  MineScore: undefined
  ScoreDetail: { examId: string; examName?: string }
  BattleRoom: undefined
  CreateRoom: undefined
  RoomDetail: { roomId: string }
  Ranking: { roomId: string }
}

// Membership and commerce ------------------------------------------------------------------------

export type OrderScreens = {
  Mine: undefined
  /** `id` is the order's number. */
  Detail: { id: string; liveId?: string }
}

export type InvoiceTitleScreens = {
  TitleEdit: { id: string } | undefined
  /** The invoice title of an order is passed as a whole record, and can't be changed. */
  Detail: { id: string } | { detailInfo: Partial<InvoiceTitleRecord> }
  Mine: undefined
}

export type InvoiceScreens = { Mine: undefined; Detail: { pdf: string; invoiceDocNo: string } }

export type VipScreens = {
  Pay: undefined
  /** `content`: HTML. */
  IntroduceDetail: { content?: string } | undefined
  InvestCode: undefined
}

export type PromoterScreens = { PromoterGuide: undefined; PromoterCenter: undefined }

export type CouponScreens = { MyCoupon: undefined }

export type ActivityScreens = {
  /** `isTop` scrolls back to the top. */
  Home: { isTop?: Flag } | undefined
  VIP: undefined
  Exchange: undefined
  /** `id` is the order's number. */
  ActivityOrderDetail: { id: string; type: string }
}

/** Parameters for the page that opens after a payment. */
export type RouteBack = StudyTask & {
  /** "QUESTION": the user has bought a membership to use a question bank. */
  fromPage?: string
  /** The meeting whose course was bought. */
  meetId?: string
}

/** `time`: when the browser left for WeChat. WeChat returns it in the URL as `state`. */
export type WXAuthScreens = {
  Grant: { time: Numeric; type?: string }
  Pay: RouteBack & {
    time: Numeric
    type: WebPayType
    /** What is paid for: a meeting, a webcast, a course, a kind of membership, a question bank. */
    id: string
    /** The number of an order that exists already. */
    docNo?: string
    param?: HotelBooking
    /** The price that the user has seen. She is asked before she pays an earlier order at another price. */
    price?: Numeric
  }
}

// Home care --------------------------------------------------------------------------------------

type OrderForm = { id: string; formId: string }

/** The state of the nurse's certification decides which of these screens she can open. */
export type PlusScreens = {
  Home: undefined
  /** `type` "update" changes a valid certification, `modify` starts from the stored record. */
  ApplyForm: { type?: 'update'; modify?: Flag } | undefined
  ApprovalStatus: undefined
  NurseHome: undefined
  MyOrders: { tab?: ServiceStatus | '' } | undefined
  SearchOrder: undefined
  OrderDetail: { id: string }
  /** `url`: the path of the policy on the platform's site. */
  InsuranceDetail: { url: string }
  NurseRecord: OrderForm & { type?: 'View' }
  /** `isCanRecord`: "Y" offers to write the record. */
  NurseDetail: { id: string; isCanRecord?: string }
  MedicalCollection: { id: string }
  EditForm: { fieldName: 'professionSkills' | 'address' | 'workTimeList'; name?: string }
  Evaluate: { id: string }
  ServiceRecord: { serverAddressId: string }
  EvaluateList: undefined
  /** `userId`: who placed the order. */
  AddCost: { relatedOrderDocNo: string; userId: string }
  AssessmentForm: OrderForm
  ReserveDetail: OrderForm
  AssessmentDetail: OrderForm
  WithdrawalRecord: undefined
  BillDetail: undefined
  WithdrawalDetail: { id: string }
  Withdrawal: undefined
  AddAccount: undefined
  PromotionDetail: undefined
  TaskComplate: { id: string }
}

// Shift scheduling -------------------------------------------------------------------------------

/** The day chosen in the calendar, as "YYYY/MM/DD". */
type OnDay = { date?: string } | undefined

export type ScheduleScreens = {
  MainPage: undefined
  MenuPage: undefined
  PersonList: undefined
  CreateSchedule: undefined
  WishList: { start: string; end: string }
  ScheduleCheck: undefined
  ShiftSetting: undefined
  AutoSchedule: undefined
  ScheduleRules: undefined
  WorkTypeLimit: undefined
  /** With `onSelect`, the user chooses a combination of shifts, and can't edit them. */
  WorkGroup:
    | { selectedId?: number; onSelect: (group: { id: number; types: ShiftType[] }) => void }
    | undefined
  GroupManage: undefined
  CreateWorkTime: { groupId: Numeric } | { id: Numeric; name: string }
  /** Without `id` the group is a new one. */
  ScheduleManage: { id?: Numeric; name: string }
  ShiftSchedule: OnDay
  ShiftScheduleForm: OnDay
  /** `transferQueryType`: 0 the user's own request, 1 one that she has received. */
  ShiftScheduleDetail: { id: Numeric; transferQueryType?: Numeric }
  OverTime: OnDay
  OverTimeForm: OnDay
  OverTimeDetail: { id: Numeric }
  AskLeave: OnDay
  AskLeaveForm: OnDay
  AskLeaveDetail: { id: Numeric }
  ChangeClass: OnDay
  ChangeClassForm: OnDay
  ChangeClassDetail: { id: Numeric }
  Approve: undefined
  SetPage: undefined
  ShiftPattern: undefined
  HourUnit: undefined
  SetSaveOwe: undefined
  VacationType: undefined
  WxNotice: undefined
  PersonalSummary: undefined
  Summary: undefined
  MonthlyStatistics: undefined
  MonthlyStatisticsEdit: { item: MonthlyHoursRecord; onSuccess: () => void }
}

// Hospital management ----------------------------------------------------------------------------

/** `isRefresher`: the hospital where the user is in training, and not the one that employs her. */
export type HospitalScreens = {
  List: { isRefresher?: Flag } | undefined
  Detail: { hospitalAccount: string; isRefresher?: Flag }
  Invite: undefined
}

export type RotationScreens = {
  RotationList: undefined
  Record: { rotationalId?: string } | undefined
  Apply: { rotationalId: string }
}

export type AnalysisScreens = {
  AnalysisHome: undefined
  Assessment: undefined
  Train: PlatformPageParams | undefined
  Course: undefined
  Meeting: undefined
  QualityControl: undefined
  QualityControlQuestionDetail: { examId: number; examName: string }
}

export type FeeStatisticsScreens = { FeeStatistics: PlatformPageParams | undefined }

export type NurseQualityScreens = {
  /** The home page of quality management, despite its name. */
  FeeStatistics: undefined
  QualityNotice: undefined
  EventRecord: undefined
}

export type TrainPlanScreens = {
  PlanList: undefined
  AddPlan: { id: string } | undefined
  PlanDetail: { id: string }
  CompletePlan: { id: string }
  /** The filters that are chosen so far. They decide who takes part in a plan. */
  MemberFilter: Partial<MemberFilter> | undefined
  DepartmentFilter: Partial<DepartmentFilter> | undefined
}

/** `type` "EDIT" opens a form to fill in. */
export type QuestionnaireScreens = {
  MainPage: undefined
  /** `v`: the version of the scales. A new one deletes what the device has stored about them. */
  FormPage: { v?: string; group?: string } | undefined
  Detail: StudyTask & { id: string; type?: string; courseFid?: string; courseId?: string }
  FormDetail: { code: string; group: string; type?: string }
  /** `formName`: the section of the research record, "form1" to "form12". */
  PFDIFormDetail: { code: string; userId: string; formName: string; type?: string }
}

// Recruitment ------------------------------------------------------------------------------------

export type RecruitScreens = {
  RecruitList: undefined
  PositionDetail: { id: string }
  Resume: undefined
  PersonInfo: undefined
  RecentView: { type: 'view' | 'record' | 'collect' }
  SubmitForm: {
    type: 'address' | 'selfEvaluation' | 'educationInfo' | 'jobInfo'
    /** The id of the resume. Absent if there is none yet. */
    id?: string
    /** The entry to change, from 1. */
    index?: Numeric
    /** The name of the entry, because another one may have its index after a reload. */
    name?: string
  }
}

// Choosing from long lists -----------------------------------------------------------------------

type SearchList = {
  /** Follows "选择" in the header. */
  title?: string
  /** The path of the request that loads the list. */
  api?: string
  /** Names the fields of the server's records that hold the parts of a row. */
  fieldNames: {
    id: string
    label: string
    subLabel?: string
    applicantTypeId?: string
    checked?: string
    /** The field that takes the search text, or fields to send with every request. */
    _search?: string | Record<string, unknown>
  }
}

export type SearchChoice = {
  value: string
  label: string
  subLabel?: string
  applicantTypeId?: string
}

export type SingleSearch = SearchList & {
  /** The rows to choose from, in place of a list from the server. */
  dataList?: object[]
  onSelect: (choice: SearchChoice) => void
}

export type CheckedRow = { id: string; label: string; subLabel?: string; checked: boolean }

type MultipleSearch = SearchList & {
  /** The ids of the rows that start checked. */
  selectedList?: string[]
  /** If nothing is selected, all rows but these start checked. */
  excludeList?: string[]
  onSubmit?: (rows: CheckedRow[]) => void
}
