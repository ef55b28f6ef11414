/*
 * Reads study reports: the user's own, and for managers the course groups, the study times of
 * users and the progress of one user. Lists pass through `asList` and pages through `asPage`,
 * while the personal report is returned as it comes.
 */
import type { RequestConfig } from '@/api/client'
import { asList, asPage, type Page, type PageQuery } from '../page'
import { request } from '../request'
import type { CourseProgress, StudyReport, StudyTime, StudyTimeQuery } from './types'

export const getPersonalStudyReport = (cfg?: RequestConfig) =>
  request<StudyReport>((api) => api.get('/new/courseStudyRecord/personalStudyReport', { cfg }))

/** The course groups whose study times a manager can see. */
export const courseGroup = () =>
  request((api) =>
    api
      .post<{ id: string; groupName: string }[]>('/new/course/type/listByManage', { data: {} })
      .then(asList),
  )

export const courseDuration = (data: StudyTimeQuery) =>
  request((api) => api.post<Page<StudyTime>>('/new/course/type/listUsers', { data }).then(asPage))

/**
 * Goes by `userId`, which each row from `courseDuration` carries.
 */
export const userCourseProgressList = (data: PageQuery & { userId: string }) =>
  request((api) =>
    api
      .post<Page<CourseProgress>>('/new/course/type/userCourseProgressList', { data })
      .then(asPage),
  )
