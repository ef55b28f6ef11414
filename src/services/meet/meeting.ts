import type { RequestConfig } from '@/api/client'
import { path } from '@/utils/path'
import { asList } from '../page'
import { request } from '../request'
import { GET_MEET_DETAIL } from '.'
import type { MeetResource, MeetResourceDetail } from './types'

export const getMeetInfo = (id: string) =>
  request((api) => api.get(path`/meetInfo/getMeetInfoById/${id}`), GET_MEET_DETAIL, { record: id })

export const getMeetDetailList = (meetId: string) =>
  request((api) =>
    api.get<MeetResource[]>(path`/meetInfo/getMeetResourceList/${meetId}`).then(asList),
  )

export const getMeetDetailItem = (id: string, cfg?: RequestConfig) =>
  request<MeetResourceDetail>((api) =>
    api.get(path`/meetInfo/getMeetResourceDetail/${id}`, { cfg }),
  )

/** Resolves with the address of the picture, empty without a certificate. */
export const createCert = (meetId: string) =>
  request<string>((api) => api.get(path`/meetInfo/downloadMeetCertPdf/${meetId}`))
