/*
 * Serves the learning tasks of the branches, with the progress of the user who asks. A target
 * names only the ids of its courses, so `coursesOf` first resolves them for that user, and
 * `progressOf` sums them up for both the list and the detail. The course tasks come from a
 * separate table and carry no progress.
 */
import type {
  getBranchList,
  getCourseList,
  getCourseTaskInfo,
  getPublishedCourseTaskList,
  getTaskList,
} from '@/services/task'
import { branches } from '../data/hospitals'
import { courseTasks, targets } from '../data/tasks'
import { found, page, type Reply, userRoutes } from '../routes'
import { perUser, type User } from '../users'
import { asListItem, findCourse } from './course'

type Target = (typeof targets)[number]

/** The lessons that each user has opened for a task, as "task/lesson". */
const views = perUser(() => new Set<string>())

/**
 * An unknown branch gets an empty name.
 */
const nameOf = (branch: string) => branches.find(({ value }) => value === branch)?.label ?? ''

const coursesOf = (user: User, { courses }: Target) =>
  courses.map((id) => asListItem(user, findCourse(id)))

const isFinished = ({ finishCount, courseNum }: { finishCount?: number; courseNum?: number }) =>
  finishCount === courseNum

function progressOf(user: User, target: Target) {
  const { name, branch } = target
  const courses = coursesOf(user, target)
  const finishCourseNum = courses.filter(isFinished).length
  // Rounding down keeps 100% for tasks whose courses are all finished: 2 of 3 give 66%.
  const percent = Math.floor((100 * finishCourseNum) / courses.length)
  return {
    name,
    branchName: nameOf(branch),
    courseNum: courses.length,
    finishCourseNum,
    overallCourseStudyProgress: `${percent}%`,
  }
}

export const task = userRoutes({
  'POST /target/business/relation/getBranchList': (): Reply<typeof getBranchList> =>
    ['100', '101', '103'].map((id) => ({ id, department: nameOf(id) })),

  'POST /target/business/relation/list': ({ user, body }): Reply<typeof getTaskList> => {
    // Without a `branch` in the body, all targets are listed.
    const listed = targets.filter(({ branch }) => !body.branch || branch === body.branch)
    return page(
      listed.map((target) => ({ ...target, ...progressOf(user, target) })),
      body,
      'name',
    )
  },

  'POST /target/business/relation/getCourseTaskInfo': ({
    user,
    body,
  }): Reply<typeof getCourseTaskInfo> =>
    progressOf(user, found(targets.find(({ targetId }) => targetId === body.targetId))),

  /** Returns only the rows, without their total number. */
  'POST /target/business/relation/getCourseList': ({ user, body }) => {
    const target = found(targets.find(({ targetId }) => targetId === body.targetId))
    // An empty `isFinish` keeps all courses, 'Y' keeps the finished ones, and another value keeps
    // the unfinished ones.
    const wanted = coursesOf(user, target).filter(
      (course) => !body.isFinish || isFinished(course) === (body.isFinish === 'Y'),
    )
    return page(wanted, body, 'courseName').list satisfies Reply<typeof getCourseList>['list']
  },

  'POST /courseTask/getPublishedCourseTaskList': ({ body }) => {
    const { list, count }: Reply<typeof getPublishedCourseTaskList> = page(
      courseTasks,
      body,
      'taskName',
    )
    // This route calls the total number `total`, where `page` calls it `count`.
    return { list, total: count }
  },

  'POST /courseTask/createViewRecord': ({ user, body }) => {
    // `courseTaskId` wins if both ids are sent. Task 12 and lesson 7 give "12/7", and opening the
    // lesson again adds nothing to the set.
    views(user).add(`${body.courseTaskId ?? body.internshipTaskId}/${body.courseId}`)
  },
})
