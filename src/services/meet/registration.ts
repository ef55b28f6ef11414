import type { ApiClient } from '@/api/client'
import { isUnanswered } from '@/api/failure'
import { path } from '@/utils/path'
import type { DynamicFormRecord } from '../formRecord'
import { asList } from '../page'
import { request } from '../request'
import type { MeetInfo, RegistrationType } from './types'

/** What `checkLogin` resolves with when nobody is signed in. */
export const SIGNED_OUT = 89

export const checkLogin = () => request<number>((api) => api.get('/checkToken'))

/** Whether the user is invited to a meeting that is not for everybody. */
export const checkWhiteUser = (meetId: string) =>
  request(async (api) => (await api.get(path`/meetInfo/checkUser/${meetId}`)) === true)

export const getMeetRegistrationtype = (meetId: string) =>
  request((api) =>
    api
      .get<RegistrationType[]>(path`/meetRegistrationtype/getRegistrationtypes/${meetId}`)
      .then(asList),
  )

export const getMeetDynamicForm = (meetId: string) =>
  request<DynamicFormRecord>((api) => api.get(path`/meetInfo/getMeetDynamicForm/${meetId}`))

/** `joinStatus`: 1 registers, 2 cancels. */
export const joinMeet = (
  meetId: string,
  joinStatus: 1 | 2,
  { registrationType }: { registrationType?: string | number },
) => {
  const data = { meetId, joinStatus, registrationType }
  return request((api) =>
    api.post('/meetInfo/joinMeet', { data }).catch(async (failure) => {
      // Only the answer may have been lost; the meeting itself says what came of it.
      const meeting = isUnanswered(failure) ? await readMeeting(api, meetId) : undefined
      const isJoined = meeting?.joinStatus && meeting.joinStatus !== 'JOIN_NOT'
      if (!meeting || !isJoined === (joinStatus === 1)) throw failure
    }),
  )
}

const readMeeting = (api: ApiClient, id: string) =>
  api.get<MeetInfo>(path`/meetInfo/getMeetInfoById/${id}`).catch(() => undefined)

export const meetSignIn = (data: {
  meetId: string
  meetName: string
  userName: string
  cellPhone: string
  /** The handwritten signature. */
  signInImg?: string
}) =>
  request<{ ok?: boolean; msg?: string }>((api) =>
    api.post('/meetSign/addSignByHand', { data, cfg: { auth: 'anon' } }),
  )
