/*
 * Loads a course and its lessons, and sends back what the user does with them: likes,
 * subscriptions, comments and study records. Records pass through `withNumbers` for the fields
 * that are counted or compared, and only then are the display values worked out. `asCourse` does
 * this for a course; `readLesson` does the first step for a lesson, and `asLesson` adds the rest
 * for a list.
 */
import dayjs from 'dayjs'
import type { RequestConfig } from '@/api/client'
import { existing } from '@/api/failure'
import { safeAdd } from '@/utils/numberUtil'
import { withNumbers } from '../numbers'
import { asList, type Page, type PageQuery } from '../page'
import { request } from '../request'
import type {
  Course,
  CourseComment,
  CourseRecord,
  Lesson,
  LessonRecord,
  StudyRecord,
} from './types'

/** `meetId` names the meeting that offers the course, if one does. */
export const getMainCourseLiveDetail = (courseFid: string, meetId?: string) => {
  const data = { courseFid, meetId }
  return request(async (api) => {
    const record = await api.post<CourseRecord | undefined>('/new/course/courseMainInfoDetail', {
      data,
    })
    return record && asCourse(record)
  })
}

export const getCourses = (courseFid: string, meetId?: string) =>
  request(async (api) => {
    const data = { courseFid, meetId }
    // The index that `map` passes becomes the lesson's number, so the server's order has to be
    // kept up to here.
    return asList(await api.post<LessonRecord[]>('/new/course/courses', { data })).map(asLesson)
  })

/** Loads a lesson, with the user's progress in it. */
export const getCourseInfo = (data: { id: string; meetId?: string }, cfg?: RequestConfig) =>
  request(async (api) => {
    const lesson = await api.post<LessonRecord>('/new/course/getCourseInfo', { data, cfg })
    // `existing` stands in front because `readLesson` needs a record to work on. The result has no
    // `num` or `percent`, which only `getCourses` adds.
    return readLesson(existing(lesson, '课程不存在'))
  })

export const addGood = (contentId: string, contentType: string, likeStatus: string) => {
  const data = { contentId, contentType, likeStatus }
  return request((api) => api.post('/commonDianzan/addCommonDianzan', { data }))
}

/**
 * Doesn't change a course that is already loaded; its `isSubscribe` stays as `asCourse` set it.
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

/** Sent after every study record of a video, not only at its end: the server checks the position. */
export const addVideoRecord = (data: { courseFid: string; courseId: string }) =>
  request((api) => api.post('/new/course/finish/insert', { data }))

function asCourse(record: CourseRecord): Course {
  const { coursePrice, newCourseDiscountModel: discount } = record
  const counts = withNumbers(record, ['courseNum', 'finishCount'])
  const course: Course = { ...counts, isSubscribe: record.subscribeStatus === 'Y' }
  if (record.isFree === 'N') {
    // A discounted price of 0 counts, since `??` falls back to the full price only for null or
    // undefined.
    const price = discount?.discountMoney ?? coursePrice
    // An empty string means that there is no price.
    course.afterDiscountPrice = price === '' ? undefined : price
    // Adds the negative price to get the discount: 99.9 and 59.9 give "40", where plain
    // subtraction would leave 40.00000000000001.
    course.discountNum = String(safeAdd(coursePrice, -Number(price)))
  }
  if (discount?.endDate) {
    const end = dayjs(discount.endDate)
    // Shows the time only if it isn't midnight: 18:30 on 1 May gives 5月1日18:30, 00:00 gives 5月1日.
    course.range = end.format(end.format('HH:mm') === '00:00' ? 'M月D日' : 'M月D日HH:mm')
  }
  return course
}

const readLesson = (record: LessonRecord) =>
  withNumbers(record, ['courseContentType', 'hasStudyStatus', 'learnedDuration', 'videoDuration'])

function asLesson(record: LessonRecord, index: number): Lesson {
  // Has to come first: `isVideo` and `percentLearned` compare with `===`, which a string such as
  // "2" would not pass.
  const lesson = readLesson(record)
  return {
    ...lesson,
    title: lesson.courseName,
    num: index + 1,
    isVideo: lesson.courseContentType === 2,
    url: lesson.videoUrl,
    percent: percentLearned(lesson),
  }
}

function percentLearned(lesson: LessonRecord): number {
  if (lesson.hasStudyStatus === 1) return 100
  if (lesson.hasStudyStatus !== 2 || lesson.courseContentType !== 2) return 0
  // Rounds down: 119 of 180 seconds gives 66.
  const percent = Math.floor((100 * Number(lesson.learnedDuration)) / Number(lesson.videoDuration))
  // Catches the NaN or Infinity that comes of a missing or zero length.
  return Number.isFinite(percent) ? percent : 0
}
