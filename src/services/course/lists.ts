import { parseJson } from '@/utils/json'
import type { Page } from '../page'
import { request } from '../request'
import { QUERY_COURSE_TYPES } from '.'
import type { CourseListItem, CourseQuery } from './types'

/** The catalogue before anything is chosen. */
export const allCourses = { dataType: 3, isFree: 3, courseType: '' } as const

export const getCourseList = (data: CourseQuery) =>
  request<Page<CourseListItem>>((api) => api.post('/new/course/courseMainInfoList', { data }))

export const getMySubscribedCourseList = (data: CourseQuery) =>
  request<Page<CourseListItem>>((api) => api.post('/new/course/mySubscribedCourse', { data }))

export const queryCourseTypes = () =>
  request((api) => api.post('/new/course/type/list', { data: {} }), QUERY_COURSE_TYPES)

export const courseTags = ({ remarkTagJson }: CourseListItem) =>
  parseJson<{ label: string }[]>(remarkTagJson, [])
