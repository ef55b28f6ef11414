import type { DataScope, PageQuery } from '../page'

export type CourseRecord = {
  id: string
  courseName: string
  courseTypeName?: string
  courseMainPic?: string
  courseSharingUrl?: string
  /** HTML. */
  courseDesc?: string
  onlineTime?: string
  /** The lecturer. `produce` is an introduction in HTML. */
  author?: string
  authorImg?: string
  educationOrPosition?: string
  produce?: string
  courseNum?: number
  subscribeCount?: number
  subscribeStatus?: string
  /** How many lessons the user has finished. */
  finishCount?: number
  /** How many users have finished the course. */
  hasStudyFinishCount?: number
  /** "N": the user has to buy the course. */
  isFree?: string
  isPayed?: string
  coursePrice?: number | string
  newCourseDiscountModel?: { discountMoney?: number | string; endDate?: string }
  /** "N" or "R": the user may skip parts of videos that aren't finished yet. */
  needOrder?: string
  likeStatus?: string
  /** The number of likes. */
  dianZan?: number | string
}

export type Course = CourseRecord & {
  isSubscribe: boolean
  /** The current price of a paid course, and the discount that it includes. */
  afterDiscountPrice?: number | string
  discountNum?: string
  /** When the discount ends. */
  range?: string
}

export type LessonRecord = {
  id: string
  courseName: string
  /** 1 a document, 2 a video, 3 a questionnaire. */
  courseContentType?: number
  /** Empty while the lesson is locked for the user. */
  videoUrl?: string
  /** "Y": taken offline. */
  isOverdue?: string
  /** 1 finished, 2 started. */
  hasStudyStatus?: number
  /** Both in seconds. */
  learnedDuration?: number
  videoDuration?: number
  /** The exam of the lesson, or the questionnaire if the lesson is one. */
  paperId?: string
  paperName?: string
  examStatus?: string
}

export type Lesson = LessonRecord & {
  title: string
  /** The position in the course, from 1. */
  num: number
  isVideo: boolean
  url?: string
  percent: number
}

export type CourseListItem = {
  id: string
  courseName: string
  courseMainPic?: string
  courseSharingUrl?: string
  author?: string
  courseNum?: number
  subscribeCount?: number
  finishCount?: number
  coursePrice?: number | string
  remarkTagJson?: string
}

export type CourseQuery = PageQuery & {
  courseType?: string
  dataType?: DataScope
  /** 1 free, 2 paid, 3 all. */
  isFree?: number
  isTop?: string | null
  orderBy?: string
  isAsc?: number
  /** Only the courses of one entry in a meeting's menu. */
  meetId?: string
  resourceColumnId?: string
}

export type CourseTypeRecord = { courseTypeCode: string; courseTypeName: string; subType?: string }

/** `subType` "INNER": the courses of a hospital. */
export type CourseType = { label: string; value: string; subType?: string }

export type CourseComment = {
  id: string
  userName: string
  headimgurl?: string
  fillDate: string
  content: string
}

export type StudyRecord = {
  courseFid: string
  courseId: string
  courseName: string
  courseContentType: number
  /** Both in whole seconds; 0 if the lesson isn't a video. */
  videoDuration: number
  playbackProgress: number
}

export type StudyReport = {
  todayStudyTime?: number | string
  continueStudyDays?: number | string
  allDayStudyTime?: number | string
}

export type StudyTimeQuery = {
  branch?: string
  groupId?: string
  param?: string
  startDate?: string
  endDate?: string
}

export type StudyTime = {
  userId: string
  userName: string
  branchName?: string
  studyCourseNum?: number
  studyTime?: number | string
}

export type CourseProgress = {
  courseName: string
  studyTime?: number | string
  studyProgress?: number | string
}
