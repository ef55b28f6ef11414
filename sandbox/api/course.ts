import dayjs from 'dayjs'
import type {
  getCourseCommentList,
  getCourseInfo,
  getCourseList,
  getCourseOrderInfo,
  getCourses,
  getCourseWxPayInfo,
  getMainCourseLiveDetail,
  getMySubscribedCourseList,
  getPersonalStudyReport,
  queryCourseTypes,
} from '@/services/course'
import type { CourseComment, CourseRecord, LessonRecord } from '@/services/course.types'
import { answers, found, openAnswers, page, Refusal, type Reply } from '../answers'
import { courses, courseTypes, INNER, lessonsOf, sampleComments } from '../data/courses'
import { appPayment, browserPayment, placeOrder, refuseSecond } from '../orders'
import { newId, perUser, type User } from '../users'
import { orderPackage, spendCredit } from './activity'

type Progress = Pick<LessonRecord, 'hasStudyStatus' | 'learnedDuration'>

/** What each user has done: courses by their ids, lessons by theirs. */
const studies = perUser(() => ({
  subscribed: new Set(['1', '17']),
  liked: new Set<string>(),
  bought: new Set<string>(),
  lessons: new Map<string, Progress>([['1-1', { hasStudyStatus: 1, learnedDuration: 60 }]]),
}))

/** The comments on each course. */
const comments = new Map<string, CourseComment[]>(courses.map(({ id }) => [id, sampleComments()]))

export const findCourse = (id: string) => found(courses.find((course) => course.id === id))

const mark = (isSet?: boolean) => (isSet ? 'Y' : 'N')

function seenBy(user: User | undefined, course: CourseRecord): CourseRecord {
  const study = user && studies(user)
  return {
    ...course,
    subscribeStatus: mark(study?.subscribed.has(course.id)),
    likeStatus: mark(study?.liked.has(course.id)),
    isPayed: mark(study?.bought.has(course.id)),
  }
}

/** The first lesson of a course can be tried; the others open once the course is paid for. */
function lessonsFor(user: User | undefined, course: CourseRecord): LessonRecord[] {
  const study = user && studies(user)
  const isOpen = course.isFree === 'Y' || study?.bought.has(course.id)
  return lessonsOf(course).map((lesson, i) => ({
    ...lesson,
    videoUrl: isOpen || i === 0 ? lesson.videoUrl : '',
    ...study?.lessons.get(lesson.id),
  }))
}

const OWN_HOSPITAL = 1
const FREE = 1
const PAID = 2

const open = openAnswers({
  'POST /new/course/courseMainInfoList': ({ user, body }): Reply<typeof getCourseList> => {
    const { dataType, isFree, courseType, orderBy } = body
    const matching = courses.filter(
      (course) =>
        (!courseType || course.courseType === courseType) &&
        (isFree !== FREE || course.isFree === 'Y') &&
        (isFree !== PAID || course.isFree === 'N') &&
        (course.courseType === INNER ? user?.info.hospital : dataType !== OWN_HOSPITAL),
    )
    if (orderBy === 'outTime') matching.reverse()
    return page(matching, body, 'courseName')
  },

  'POST /new/course/type/list': (): Reply<typeof queryCourseTypes> => courseTypes,

  'POST /new/course/courseMainInfoDetail': ({
    user,
    body,
  }): Reply<typeof getMainCourseLiveDetail> => seenBy(user, findCourse(body.courseFid)),

  'POST /new/course/courses': ({ user, body }): Reply<typeof getCourses> =>
    lessonsFor(user, findCourse(body.courseFid)),

  'POST /new/course/getCourseInfo': ({ user, body }): Reply<typeof getCourseInfo> => {
    const course = findCourse(String(body.id).split('-')[0] ?? '')
    return found(lessonsFor(user, course).find(({ id }) => id === body.id))
  },

  'POST /new/course/comment/list': ({ body }): Reply<typeof getCourseCommentList> =>
    page(found(comments.get(body.courseFid)), body),
})

const own = answers({
  'POST /new/course/mySubscribedCourse': ({
    user,
    body,
  }): Reply<typeof getMySubscribedCourseList> =>
    page([...studies(user).subscribed].map(findCourse).reverse(), body, 'courseName'),

  'GET /new/courseStudyRecord/personalStudyReport': (): Reply<typeof getPersonalStudyReport> => ({
    todayStudyTime: '25分钟',
    continueStudyDays: '6天',
    allDayStudyTime: '18小时',
  }),

  'POST /new/course/subscribe': ({ user, body }) => {
    studies(user).subscribed.add(findCourse(body.courseFid).id)
  },

  'POST /commonDianzan/addCommonDianzan': ({ user, body }) => {
    if (body.likeStatus === 'Y') studies(user).liked.add(body.contentId)
    else studies(user).liked.delete(body.contentId)
  },

  'POST /new/course/comment/insert': ({ user, body }) => {
    const { userName = '', headimgurl } = user.info
    const fillDate = dayjs().format('YYYY-MM-DD HH:mm')
    const comment = { id: newId(), userName, headimgurl, fillDate, content: body.content }
    found(comments.get(body.courseFid)).unshift(comment)
  },

  'POST /new/course/order/insert': ({ user, body }): Reply<typeof getCourseOrderInfo> => {
    if (body.payType === 2) return orderPackage(user, body)
    const { id, courseName, coursePrice } = findCourse(body.courseFid)
    refuseSecond(user, 'courseOrderInfo', ({ courseFid }) => courseFid === id)
    const goods = { courseFid: id, orderName: courseName, amount: coursePrice }
    return placeOrder(user, { ...goods, orderList: 'courseOrder' }, () => {
      studies(user).bought.add(id)
    })
  },

  'POST /new/course/active/changeCourse': ({ user, body }) => {
    if (!spendCredit(user)) throw new Refusal('您没有可兑换的课程')
    studies(user).bought.add(findCourse(body.id).id)
  },

  'GET /new/course/order/pay/:docNo/:openid': ({ params }): Reply<typeof getCourseWxPayInfo> =>
    params.openid === 'APP' ? appPayment(params.docNo) : browserPayment(params.docNo),

  'POST /new/courseStudyRecord/addStudyRecord': ({ user, body }) => {
    const { lessons } = studies(user)
    if (lessons.get(body.courseId)?.hasStudyStatus === 1) return
    const isDone = body.playbackProgress >= body.videoDuration
    lessons.set(body.courseId, {
      hasStudyStatus: isDone ? 1 : 2,
      learnedDuration: body.playbackProgress,
    })
  },

  'POST /new/course/finish/insert': ({ user, body }) => {
    studies(user).lessons.set(body.courseId, { hasStudyStatus: 1 })
  },
})

export const course = [...open, ...own]
