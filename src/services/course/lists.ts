/*
 * Loads the pages of the catalogue and of the user's subscribed courses, and the course types.
 * Both lists pass through `asCourses`, while the types go to the reducer in `index.ts` by way of
 * `QUERY_COURSE_TYPES`.
 */
import { parseJson } from '@/utils/json'
import { withNumbers } from '../numbers'
import { asPageOf, type Page } from '../page'
import { request } from '../request'
import { QUERY_COURSE_TYPES } from '.'
import type { CourseListItem, CourseQuery } from './types'

/** The filter of the catalogue before the user has chosen anything. */
export const allCourses = { dataType: 3, isFree: 3, courseType: '' } as const

export const asCourses = asPageOf((course: CourseListItem) =>
  withNumbers(course, ['courseNum', 'finishCount']),
)

export const getCourseList = (data: CourseQuery) =>
  request((api) =>
    api.post<Page<CourseListItem>>('/new/course/courseMainInfoList', { data }).then(asCourses),
  )

export const getMySubscribedCourseList = (data: CourseQuery) =>
  request((api) =>
    api.post<Page<CourseListItem>>('/new/course/mySubscribedCourse', { data }).then(asCourses),
  )

export const queryCourseTypes = () =>
  request((api) => api.post('/new/course/type/list', { data: {} }), QUERY_COURSE_TYPES)

/**
 * The tags arrive as JSON text inside the course. Text that can't be parsed gives an empty list,
 * so a broken tag doesn't stop a course from being shown.
 */
export const courseTags = ({ remarkTagJson }: CourseListItem) =>
  parseJson<{ label: string }[]>(remarkTagJson, [])
