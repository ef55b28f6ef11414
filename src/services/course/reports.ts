import type { RequestConfig } from '@/api/client'
import { asList, type Page, type PageQuery } from '../page'
import { request } from '../request'
import type { CourseProgress, StudyReport, StudyTime, StudyTimeQuery } from './types'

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
