import { asCourses } from './course/lists'
import type { CourseListItem } from './course/types'
import { asList, type Page, type PageQuery } from './page'
import { request } from './request'

type TaskProgress = {
  name: string
  /** The department that set the task. */
  branchName?: string
  courseNum?: number
  /** Such as "57%". */
  overallCourseStudyProgress?: string
}

/** Courses to study by `endDate`. Other requests identify the task by `targetId`. */
export type Task = TaskProgress & {
  id: string
  targetId: string
  startDate?: string
  endDate?: string
}

export type TaskInfo = TaskProgress & { finishCourseNum?: number }

/** A task that the platform has published. The ids and names of its courses are joined by ",". */
export type CourseTask = {
  id: string
  taskName: string
  courseFid?: string
  courseName?: string
  startTime?: string
  endTime?: string
  publishStatus?: string
  executeStatus?: string
  materialFiles?: string
  remark?: string
}

/** `branch`: the department that set the tasks; empty for all. */
export const getTaskList = (data: PageQuery & { branch: string }) =>
  request<Page<Task>>((api) => api.post('/target/business/relation/list', { data }))

export const getTaskListCount = (data = {}) =>
  request((api) => api.post('/target/business/relation/count', { data }))

export const getBranchList = (data = {}) =>
  request((api) =>
    api
      .post<{ id: string; department: string }[]>('/target/business/relation/getBranchList', {
        data,
      })
      .then(asList),
  )

/** `isFinish`: "W" still to study, "Y" finished, empty for all. */
export const getCourseList = (data: PageQuery & { targetId: string; isFinish: string }) =>
  request((api) =>
    api.post<CourseListItem[]>('/target/business/relation/getCourseList', { data }).then(asCourses),
  )

export const getCourseTaskInfo = (data: { targetId: string }) =>
  request<TaskInfo>((api) => api.post('/target/business/relation/getCourseTaskInfo', { data }))

export const getPublishedCourseTaskList = ({ param, ...page }: PageQuery) =>
  request(async (api): Promise<Page<CourseTask>> => {
    const data = param ? { ...page, param } : page
    const reply = await api.post<{ list: CourseTask[]; total?: number } | undefined>(
      '/courseTask/getPublishedCourseTaskList',
      { data },
    )
    return { list: asList(reply), count: reply?.total ?? 0 }
  })

/** A lesson that the user has opened for a task. One of the two task ids is required. */
export type ViewRecord = {
  courseFid: string
  courseId: string
  courseTaskId?: string
  internshipTaskId?: string
}

export const createViewRecord = (lesson: ViewRecord) => {
  const { courseFid, courseId, courseTaskId, internshipTaskId } = lesson
  const task = courseTaskId
    ? { courseTaskId, useType: 'COURSE_TASK' }
    : { internshipTaskId, useType: 'INTERNSHIP' }
  const data = { courseFid, courseId, ...task }
  return request((api) => api.post('/courseTask/createViewRecord', { data }))
}
