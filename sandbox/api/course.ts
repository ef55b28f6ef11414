/*
 * Lists courses, shows them as one user sees them, and records what she does with them:
 * subscribing, liking, commenting, buying and studying. Course records and comments are shared by
 * all users, while `studies` holds each user's own marks. A request finds the shared course first;
 * then `seenBy`, `lessonsFor` or `asListItem` lays the user's state over a copy. An order adds the
 * course to `bought` through the callback given to `placeOrder`, whereas a credit adds it
 * directly. Handlers in `forAll` must cope with a missing user.
 */
import dayjs from 'dayjs'
import type { getCourseCommentList, getCourseInfo } from '@/services/course/lessons'
import type {
  getCourseList,
  getMySubscribedCourseList,
  queryCourseTypes,
} from '@/services/course/lists'
import type {
  getCourseOrderInfo,
  getCourseWxPayInfo,
  getIdentifyRandomStr,
  getShareParam,
} from '@/services/course/purchase'
import type {
  courseDuration,
  courseGroup,
  getPersonalStudyReport,
  userCourseProgressList,
} from '@/services/course/reports'
import type {
  CourseComment,
  CourseListItem,
  CourseRecord,
  LessonRecord,
  StudyRecord,
} from '@/services/course/types'
import { hasPassed } from '../attempts'
import { courses, courseTypes, INNER, lessonsOf, sampleComments } from '../data/courses'
import { sampleOrders } from '../data/orders'
import { courseGroups, courseProgress, studyTimes } from '../data/studyTimes'
import { appPayment, browserPayment, placeOrder, refuseSecondOrder } from '../orders'
import { found, openRoutes, page, Refusal, type Reply, userRoutes } from '../routes'
import { newId, perUser, type User } from '../users'
import { orderPackage, spendCredit } from './activity'
import { isMember } from './vip'

/**
 * The part of a lesson that differs by user. `lessonsFor` spreads it over the shared lesson, so
 * these fields replace the lesson's own. A `hasStudyStatus` of 1 means finished, 2 begun but not
 * finished.
 */
type Progress = Pick<LessonRecord, 'hasStudyStatus' | 'learnedDuration'>

/** What each user has done with courses and lessons, by their ids. Her exams are in `attempts.ts`. */
const studies = perUser(() => ({
  subscribed: new Set(['1', '17']),
  liked: new Set<string>(),
  bought: new Set(sampleOrders.flatMap(({ courseFid }) => courseFid ?? [])),
  lessons: new Map<string, Progress>([['1-1', { hasStudyStatus: 1, learnedDuration: 180 }]]),
}))

/**
 * Shared by all users. Each course gets its entry when the module loads, so a missing key means an
 * unknown course, not a course without comments.
 */
const comments = new Map<string, CourseComment[]>(courses.map(({ id }) => [id, sampleComments()]))

/**
 * Gives the shared record itself, not a copy: whatever is written to it shows up for other users
 * too.
 */
export const findCourse = (id: string) => found(courses.find((course) => course.id === id))

/**
 * Undefined becomes 'N', which lets `seenBy` and `lessonsFor` pass on what they get for a visitor
 * without a user.
 */
const yesOrNo = (isSet?: boolean) => (isSet ? 'Y' : 'N')

/** Members have every course, and the fee of a meeting includes its courses. */
const isBought = (user: User | undefined, { id }: CourseRecord, meetId?: string) =>
  !!meetId || !!(user && (isMember(user) || studies(user).bought.has(id)))

/** Adds a course to one of the user's lists, or removes it, and counts that in the course's record. */
function mark(
  list: Set<string>,
  course: CourseRecord,
  count: 'dianZan' | 'subscribeCount',
  isMarked: boolean,
) {
  // Repeating a request must not count twice. If a user subscribes to a course with 9 subscribers,
  // the count becomes 10; the same request again stops here and leaves it at 10.
  if (list.has(course.id) === isMarked) return
  if (isMarked) list.add(course.id)
  else list.delete(course.id)
  // The count is converted first because `+` would join a string: '9' + 1 gives '91'. The result
  // goes into the shared record, so the new count is seen by everyone.
  course[count] = Number(course[count]) + (isMarked ? 1 : -1)
}

/**
 * A lesson that was never opened and one that was only begun (status 2) both count as not learned.
 */
const isLearned = (user: User, { id }: LessonRecord) =>
  studies(user).lessons.get(id)?.hasStudyStatus === 1

/** Adds the number of lessons that the user has finished. */
export const asListItem = (user: User, course: CourseRecord): CourseListItem => ({
  ...course,
  finishCount: lessonsOf(course).filter((lesson) => isLearned(user, lesson)).length,
})

/**
 * Returns a copy, so that one user's 'Y' and 'N' marks don't end up in the record that all users
 * share.
 */
function seenBy(user: User | undefined, course: CourseRecord, meetId?: string): CourseRecord {
  const study = user && studies(user)
  return {
    ...course,
    hasStudyFinishCount: 216,
    subscribeStatus: yesOrNo(study?.subscribed.has(course.id)),
    likeStatus: yesOrNo(study?.liked.has(course.id)),
    isPayed: yesOrNo(isBought(user, course, meetId)),
  }
}

/** Until a course is paid for, only its first lesson has a video. */
function lessonsFor(user: User | undefined, course: CourseRecord, meetId?: string): LessonRecord[] {
  const study = user && studies(user)
  // A free course is open to everyone, even without a user; otherwise `isBought` decides.
  const isOpen = course.isFree === 'Y' || isBought(user, course, meetId)
  // The order of the spreads matters: the user's stored progress comes after the lesson and
  // overrides its defaults. Without a user, or for a lesson she hasn't begun, `undefined` is
  // spread and adds nothing.
  return lessonsOf(course).map((lesson, i) => ({
    ...lesson,
    videoUrl: isOpen || i === 0 ? lesson.videoUrl : '',
    ...study?.lessons.get(lesson.id),
    examStatus: yesOrNo(user && hasPassed(user, lesson.id)),
  }))
}

/**
 * Values that the request sends in `dataType` and `isFree`. A course's own `isFree` is 'Y' or 'N'
 * instead, so the two can't be compared directly.
 */
const OWN_HOSPITAL = 1
const FREE = 1
const PAID = 2

const forAll = openRoutes({
  'POST /new/course/courseMainInfoList': ({ user, body }): Reply<typeof getCourseList> => {
    const { dataType, isFree, courseType, orderBy, resourceColumnId } = body
    // A resource column ignores the other filters and gets a fixed choice of at most twelve
    // courses, those at indexes 2 to 13.
    if (resourceColumnId) return page(courses.slice(2, 14), body, 'courseName')
    // A filter that wasn't sent lets everything through. The last condition treats the kinds of
    // course differently: `INNER` ones need a user with a hospital, whatever `dataType` says, and
    // the others are dropped when `dataType` is 1. So a visitor who asks for her own hospital's
    // courses gets an empty list.
    const matching = courses.filter(
      (course) =>
        (!courseType || course.courseType === courseType) &&
        (isFree !== FREE || course.isFree === 'Y') &&
        (isFree !== PAID || course.isFree === 'N') &&
        (course.courseType === INNER ? user?.info.hospital : dataType !== OWN_HOSPITAL),
    )
    // `filter` has made a new array, so reversing it in place leaves the order of `courses` alone.
    if (orderBy === 'outTime') matching.reverse()
    return page(matching, body, 'courseName')
  },

  'POST /new/course/type/list': (): Reply<typeof queryCourseTypes> => courseTypes,

  'POST /new/course/courseMainInfoDetail': ({ user, body }) =>
    seenBy(user, findCourse(body.courseFid), body.meetId),

  'POST /new/course/courses': ({ user, body }) =>
    lessonsFor(user, findCourse(body.courseFid), body.meetId),

  'POST /new/course/getCourseInfo': ({ user, body }): Reply<typeof getCourseInfo> => {
    // A lesson's id starts with the id of its course: '1-1' gives course '1'. The lesson is then
    // taken from `lessonsFor` and not from the raw data, so that the rule about unpaid videos
    // holds here too.
    const course = findCourse(String(body.id).split('-')[0] ?? '')
    return found(lessonsFor(user, course, body.meetId).find(({ id }) => id === body.id))
  },

  'POST /new/course/comment/list': ({ body }): Reply<typeof getCourseCommentList> =>
    page(found(comments.get(body.courseFid)), body),

  // Returns the id of the promoter whose QR code was scanned.
  'POST /promotion/share/getIdentifyRandomStr': ({ body }): Reply<typeof getIdentifyRandomStr> =>
    body.encryptShareParam === 'POSTER' ? 'R7Q2K9' : '',

  'POST /promotion/share/processShare': ({ body }) => {
    if (!body.identifyRandomStr) throw new Refusal('推广码无效')
  },
})

const forUsers = userRoutes({
  'POST /new/course/mySubscribedCourse': ({
    user,
    body,
  }): Reply<typeof getMySubscribedCourseList> =>
    page(
      [...studies(user).subscribed].reverse().map((id) => asListItem(user, findCourse(id))),
      body,
      'courseName',
    ),

  'GET /new/courseStudyRecord/personalStudyReport': (): Reply<typeof getPersonalStudyReport> => ({
    todayStudyTime: '25分钟',
    continueStudyDays: '6天',
    allDayStudyTime: '18小时',
  }),

  'POST /new/course/subscribe': ({ user, body }) => {
    mark(studies(user).subscribed, findCourse(body.courseFid), 'subscribeCount', true)
  },

  'POST /commonDianzan/addCommonDianzan': ({ user, body }) => {
    // `likeStatus` is the state that the user wants, not a switch: 'Y' adds the like, anything
    // else removes it, and sending the same value twice changes nothing.
    mark(studies(user).liked, findCourse(body.contentId), 'dianZan', body.likeStatus === 'Y')
  },

  'POST /new/course/comment/insert': ({ user, body }) => {
    const { userName = '', headimgurl } = user.info
    const fillDate = dayjs().format('YYYY-MM-DD HH:mm')
    const comment = { id: newId(), userName, headimgurl, fillDate, content: body.content }
    // Puts the newest comment first. An unknown course fails here, before anything is stored.
    found(comments.get(body.courseFid)).unshift(comment)
  },

  'POST /new/course/order/insert': ({ user, body }): Reply<typeof getCourseOrderInfo> => {
    // Packages share this route with single courses but are ordered in `activity.ts`; this must
    // come before the course lookup.
    if (body.payType === 2) return orderPackage(user, body)
    const { id, courseName, coursePrice, newCourseDiscountModel } = findCourse(body.courseFid)
    // Has to run before `placeOrder`, or the new order would already exist. The callback picks out
    // the orders for this same course.
    refuseSecondOrder(user, 'courseOrderInfo', ({ courseFid }) => courseFid === id)
    // `??` and not `||`, so that a discount price of 0 holds: with a price of 99 and a
    // `discountMoney` of 0 the amount is 0, where `||` would charge 99.
    const amount = newCourseDiscountModel?.discountMoney ?? coursePrice
    const goods = { courseFid: id, orderName: courseName, amount }
    return placeOrder(user, { ...goods, orderList: 'courseOrder' }, () => {
      // Placing the order doesn't grant the course in this handler; that is left to `placeOrder`,
      // which is handed this callback.
      studies(user).bought.add(id)
    })
  },

  'POST /new/course/active/changeCourse': ({ user, body }) => {
    if (!spendCredit(user)) throw new Refusal('您没有可兑换的课程')
    studies(user).bought.add(findCourse(body.id).id)
  },

  'GET /new/course/order/pay/:docNo/:openid': ({ params }): Reply<typeof getCourseWxPayInfo> =>
    params.openid === 'APP' ? appPayment(params.docNo) : browserPayment(params.docNo),

  // A lesson is finished when the user has reached its end. Documents have no length.
  'POST /new/courseStudyRecord/addStudyRecord': ({ user, body }) => {
    const { courseFid, courseId, playbackProgress } = body as StudyRecord
    const lesson = found(lessonsOf(findCourse(courseFid)).find(({ id }) => id === courseId))
    // A finished lesson stays finished. Without this line, watching it again from the start would
    // store a small progress and set the status back to 2.
    if (isLearned(user, lesson)) return
    // With a `videoDuration` of 180, a progress of 179 stores status 2 and 180 stores status 1. A
    // lesson without a duration counts as 0 long, so opening it with progress 0 finishes it.
    const isDone = playbackProgress >= (lesson.videoDuration ?? 0)
    studies(user).lessons.set(courseId, {
      hasStudyStatus: isDone ? 1 : 2,
      learnedDuration: playbackProgress,
    })
  },

  // Changes nothing: `addStudyRecord` has stored the progress. Fails if there is no progress.
  'POST /new/course/finish/insert': ({ user, body }) => {
    found(studies(user).lessons.get(body.courseId))
  },

  // Sharing --------------------------------------------------------------------------------------

  // As on the real server, some characters of the code are already encoded, and others aren't.
  'POST /share/getShareParam': ({ user, body }): Reply<typeof getShareParam> =>
    `${user.info.userId}+${body.shareId}&=#%3D`,

  'POST /share/processShare': ({ body }) => {
    // Accepts the code only after it has been decoded exactly once. User 7 sharing item 3 gets
    // '7+3&=#%3D', which decodes to '7+3&=#='. Left as it was, the '%3D' fails the pattern, and so
    // does a '+' that was turned into a space on the way.
    if (!/^\d+\+\d+&=#=$/.test(body.encryptShareParam)) throw new Refusal('分享码无效')
  },

  // For managers ---------------------------------------------------------------------------------

  'POST /new/course/type/listByManage': (): Reply<typeof courseGroup> => courseGroups,

  'POST /new/course/type/listUsers': ({ user, body }): Reply<typeof courseDuration> => {
    if (user.manager.isManager !== 'Y') throw new Refusal('您没有管理权限')
    const { param = '', branch, groupId } = body
    // Branch and group narrow the list only if they are sent, and a nurse must match all the
    // filters given.
    const list = studyTimes.filter(
      (nurse) =>
        nurse.userName.includes(param) &&
        (!branch || nurse.branch === branch) &&
        (!groupId || nurse.groupId === groupId),
    )
    return { list }
  },

  'POST /new/course/type/userCourseProgressList': ({
    body,
  }): Reply<typeof userCourseProgressList> => page(courseProgress, body),
})

export const course = [...forAll, ...forUsers]
