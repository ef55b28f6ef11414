import type { RequestConfig } from '@/api/client'
import { existing } from '@/api/failure'
import { path } from '@/utils/path'
import { withNumbers } from '../numbers'
import { asList } from '../page'
import { request } from '../request'
import { GET_MEET_DETAIL } from '.'
import type { MeetInfo, MeetResource, MeetResourceDetail } from './types'

export const getMeetInfo = (id: string) =>
  request(
    async (api) => {
      const meeting = await api.get<MeetInfo>(path`/meetInfo/getMeetInfoById/${id}`)
      return asMeeting(existing(meeting, '会议不存在'))
    },
    GET_MEET_DETAIL,
    { record: id },
  )

/** The type may arrive as a number. Pages recognise a meeting for invited users by the string "2". */
const asMeeting = (meeting: MeetInfo): MeetInfo => ({
  ...meeting,
  meetType: meeting.meetType && String(meeting.meetType),
})

export const getMeetDetailList = (meetId: string) =>
  request(async (api) => {
    const menu = await api.get<MeetResource[]>(path`/meetInfo/getMeetResourceList/${meetId}`)
    return asList(menu).map((entry) => withNumbers(entry, ['showNo']))
  })

export const getMeetDetailItem = (id: string, cfg?: RequestConfig) =>
  request<MeetResourceDetail>((api) =>
    api.get(path`/meetInfo/getMeetResourceDetail/${id}`, { cfg }),
  )

/** Resolves with the address of the certificate's picture; empty if there is no certificate. */
export const createCert = (meetId: string) =>
  request<string>((api) => api.get(path`/meetInfo/downloadMeetCertPdf/${meetId}`))
