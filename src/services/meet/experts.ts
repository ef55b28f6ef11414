import { asList, asPage, type Page } from '../page'
import { request } from '../request'
import type { ExpertDetail, ExpertRow, ExpertTask } from './types'

type ExpertQuery = {
  meetId: string
  needSchedule: 'Y'
  param: string
  /** A day such as "05月12日", or "全部". */
  startTime: string
}
type ExpertAtMeet = { expertId: string; meetId: string }

export const getMeetExpertList = (data: ExpertQuery) =>
  request((api) => api.post<Page<ExpertRow>>('/meetExpertInfo/list', { data }).then(asPage))

export const getExpertDetail = (data: ExpertAtMeet) =>
  request<ExpertDetail>((api) => api.post('/meetExpertInfo/getObject', { data }))

/** The sessions that the expert chairs. */
export const getExpertPreside = (data: ExpertAtMeet) =>
  request((api) => api.post<ExpertTask[]>('/meetExpertInfo/unitInfo', { data }).then(asList))

/** The talks that the expert gives. */
export const getExpertSchedule = (data: ExpertAtMeet) =>
  request((api) =>
    api.post<ExpertTask[]>('/meetExpertSchedule/getScheduleList', { data }).then(asList),
  )
