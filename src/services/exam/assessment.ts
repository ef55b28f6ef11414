/*
 * Posts a meeting's id to fetch its test result for one column, or its assessment overview, where
 * callers must handle `undefined`.
 */
import { request } from '../request'
import type { AssessmentOverview, MeetExamResult } from './types'

export const queryMeetTestResult = (columnId: string, meetId: string) =>
  request<MeetExamResult>((api) =>
    api.post('/question/getMeetTestResult', { data: { columnId, meetId } }),
  )

export const myMeetAssessmentOverview = (meetId: string) =>
  request<AssessmentOverview | undefined>((api) =>
    api.post('/question/myMeetAssessmentOverview', { data: { meetId } }),
  )
