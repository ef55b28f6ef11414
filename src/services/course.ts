/*
 * Talks to the server about courses: reading them with their lessons, listing them, recording
 * study, paying and sharing. A call builds its data and hands `request` a callback that does the
 * HTTP work. A course and its lessons don't come back raw: `asCourse` and `asLesson` add the
 * values that a screen shows. Course types take another way: `queryCourseTypes` passes
 * `QUERY_COURSE_TYPES` along, and the reducer `course` stores the list when that request succeeds.
 */
import { createReducer } from '@reduxjs/toolkit'
import dayjs from 'dayjs'
import type { RequestConfig } from '@/api/client'
import { parseJson } from '@/utils/json'
import { path } from '@/utils/path'
import type {
  Course,
  CourseComment,
  CourseListItem,
  CourseProgress,
  CourseQuery,
  CourseRecord,
  CourseType,
  CourseTypeRecord,
  Lesson,
  LessonRecord,
  StudyRecord,
  StudyReport,
  StudyTime,
  StudyTimeQuery,
} from './course.types'
import { asList, type Page, type PageQuery } from './page'
import { existingOrder, type Order, type PayOrderRequest, type WxPayParams } from './payment'
import { request, requestTypes } from './request'

const initialState = { courseTypes: [] as CourseType[] }

/**
 * Shared by `queryCourseTypes` and the reducer at the end; if the two used different types, the
 * list would load but not reach the state.
 */
const QUERY_COURSE_TYPES = requestTypes<CourseTypeRecord[]>('course', 'QUERY_COURSE_TYPES')

// The page of a course -------------------------------------------------------------------------

/** `meetId` names the meeting that offers the course, if one does. */
export const getMainCourseLiveDetail = (courseFid: string, meetId?: string) => {
  const data = { courseFid, meetId }
  return request(async (api) => {
    const record = await api.post<CourseRecord | undefined>('/new/course/courseMainInfoDetail', {
      data,
    })
    // An undefined reply stays undefined; `asCourse` would throw on it when it takes the fields
    // out.
    return record && asCourse(record)
  })
}

export const getCourses = (courseFid: string, meetId?: string) =>
  request(async (api) => {
    const data = { courseFid, meetId }
    // `asList` turns an undefined reply into an empty list, so that `map` can run. `map` also
    // passes the index, from which `asLesson` numbers the lessons, so filtering or sorting before
    // this step would change their numbers.
    return asList(await api.post<LessonRecord[]>('/new/course/courses', { data })).map(asLesson)
  })

/** One lesson, and how far the user has come in it. */
export const getCourseInfo = (data: { id: string; meetId?: string }, cfg?: RequestConfig) =>
  request<LessonRecord>((api) => api.post('/new/course/getCourseInfo', { data, cfg }))

export const addGood = (contentId: string, contentType: string, likeStatus: string) => {
  const data = { contentId, contentType, likeStatus }
  return request((api) => api.post('/commonDianzan/addCommonDianzan', { data }))
}

/**
 * Leaves a loaded course as it is: its `isSubscribe` was worked out when the record arrived, so
 * the caller has to update or reload it.
 */
export const onSubscribe = (courseFid: string, subscribeStatus: string) =>
  request((api) => api.post('/new/course/subscribe', { data: { courseFid, subscribeStatus } }))

export const addCommentInfo = (courseFid: string, content: string) => {
  const data = { courseFid, content }
  return request((api) => api.post('/new/course/comment/insert', { data }))
}

export const getCourseCommentList = (data: PageQuery & { courseFid: string }) =>
  request<Page<CourseComment>>((api) => api.post('/new/course/comment/list', { data }))

export const addStudyRecord = (data: StudyRecord, cfg?: RequestConfig) =>
  request((api) => api.post('/new/courseStudyRecord/addStudyRecord', { data, cfg }))

/** Goes out with every study record of a video; the platform looks at the position. */
export const addVideoRecord = (data: { courseFid: string; courseId: string }) =>
  request((api) => api.post('/new/course/finish/insert', { data }))

// Lists and reports ----------------------------------------------------------------------------

/** The catalogue before anything is chosen. */
export const allCourses = { dataType: 3, isFree: 3, courseType: '' } as const

export const getCourseList = (data: CourseQuery) =>
  request<Page<CourseListItem>>((api) => api.post('/new/course/courseMainInfoList', { data }))

export const getMySubscribedCourseList = (data: CourseQuery) =>
  request<Page<CourseListItem>>((api) => api.post('/new/course/mySubscribedCourse', { data }))

/**
 * The result still holds the server's records; the reducer turns them into `CourseType`s on their
 * way into the state.
 */
export const queryCourseTypes = () =>
  request((api) => api.post('/new/course/type/list', { data: {} }), QUERY_COURSE_TYPES)

export const getPersonalStudyReport = (cfg?: RequestConfig) =>
  request<StudyReport>((api) => api.get('/new/courseStudyRecord/personalStudyReport', { cfg }))

/** The groups of courses that a manager sees the study times of. */
export const courseGroup = () =>
  request((api) =>
    api
      .post<{ id: string; groupName: string }[]>('/new/course/type/listByManage', { data: {} })
      .then(asList),
  )

export const courseDuration = (data: StudyTimeQuery) =>
  request<Page<StudyTime>>((api) => api.post('/new/course/type/listUsers', { data }))

export const userCourseProgressList = (data: PageQuery & { userId: string }) =>
  request<Page<CourseProgress>>((api) =>
    api.post('/new/course/type/userCourseProgressList', { data }),
  )

// Buying and sharing ---------------------------------------------------------------------------

export const getCourseOrderInfo = (data: PayOrderRequest & { courseFid: string }) =>
  request((api) =>
    api.post<Order>('/new/course/order/insert', { data }).catch(existingOrder('courseOrderInfo')),
  )

/**
 * `docNo` comes from the order that `getCourseOrderInfo` resolves with, so that call goes first. A
 * missing or empty `openid` becomes the last path segment "APP": order D1 without one ends in
 * `D1/APP`.
 */
export const getCourseWxPayInfo = (docNo: string, openid?: string) =>
  request<WxPayParams>((api) => api.get(path`/new/course/order/pay/${docNo}/${openid || 'APP'}`))

/** The code that a link to the course carries as `shadeCode`. */
export const getShareParam = (data: { type: string; shareId: string }) =>
  request<string>((api) => api.post('/share/getShareParam', { data }))

/** Counts a visit through such a link. */
export const processShare = (data: {
  encryptShareParam: string
  userType: 'LOGIN' | 'TOURIST'
  userId?: string
}) => request((api) => api.post('/share/processShare', { data }))

/** Who promotes the course with this link; empty for a code that nobody knows. */
export const getIdentifyRandomStr = (data: { encryptShareParam: string }) =>
  request<string>((api) => api.post('/promotion/share/getIdentifyRandomStr', { data }))

/**
 * Needs the string that `getIdentifyRandomStr` resolves with, so that call goes first.
 */
export const processPromotionShare = (data: { identifyRandomStr: string; userType: 'TOURIST' }) =>
  request((api) => api.post('/promotion/share/processShare', { data }))

// What the records mean ------------------------------------------------------------------------

export const courseTags = ({ remarkTagJson }: CourseListItem) =>
  parseJson<{ label: string }[]>(remarkTagJson, [])

/**
 * Copies the record and adds to the copy, so the record itself stays unchanged. A price and a
 * discount are set only if `isFree` is "N"; the end of a discount is worked out for free courses
 * too.
 */
function asCourse(record: CourseRecord): Course {
  const { coursePrice, newCourseDiscountModel: discount } = record
  const course: Course = { ...record, isSubscribe: record.subscribeStatus === 'Y' }
  if (record.isFree === 'N') {
    // `??` keeps a discounted price of 0, which `||` would replace with the full price.
    const price = discount?.discountMoney ?? coursePrice
    course.afterDiscountPrice = price
    // Prices may be numbers or strings, hence `Number`. 99.9 less 59.9 leaves 40.00000000000001,
    // which `toCents` brings back to 40, stored as "40".
    course.discountNum = String(toCents(Number(coursePrice ?? 0) - Number(price ?? 0)))
  }
  if (discount?.endDate) {
    const end = dayjs(discount.endDate)
    // Midnight counts as the end of a day without a time: 2024-05-01 18:30:00 gives 5月1日18:30, but
    // 2024-05-01 00:00:00 gives 5月1日.
    course.range = end.format(end.format('HH:mm') === '00:00' ? 'M月D日' : 'M月D日HH:mm')
  }
  return course
}

/** Without the tiny rest that a difference of two fractions leaves. */
const toCents = (yuan: number) => Number(yuan.toFixed(2))

const asLesson = (record: LessonRecord, index: number): Lesson => ({
  ...record,
  title: record.courseName,
  num: index + 1,
  isVideo: record.courseContentType === 2,
  url: record.videoUrl,
  percent: percentLearned(record),
})

function percentLearned(lesson: LessonRecord): number {
  if (lesson.hasStudyStatus === 1) return 100
  // Only a started video has a position to measure. Other lessons stay at 0 until they are
  // finished and then jump to 100.
  if (lesson.hasStudyStatus !== 2 || lesson.courseContentType !== 2) return 0
  // Rounded down, so that an almost complete video doesn't show 100: 119 of 180 seconds is 66.1,
  // which gives 66.
  const percent = Math.floor((100 * Number(lesson.learnedDuration)) / Number(lesson.videoDuration))
  // A missing length makes the quotient NaN, and a length of 0 makes it NaN or Infinity; both
  // count as no progress.
  return Number.isFinite(percent) ? percent : 0
}

const asCourseType = (record: CourseTypeRecord): CourseType => ({
  label: record.courseTypeName,
  value: record.courseTypeCode,
  subType: record.subType,
})

export const course = createReducer(initialState, (on) => {
  on.addCase(QUERY_COURSE_TYPES.success, (state, { result }) => {
    const all = { label: '全部课程', value: '' }
    // Replaces the whole list, so loading it again adds no duplicates. An undefined reply still
    // leaves the entry "全部课程".
    state.courseTypes = [all, ...asList(result).map(asCourseType)]
  })
})
