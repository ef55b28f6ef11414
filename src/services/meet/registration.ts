import type { ApiClient } from '@/api/client'
import { isUnanswered } from '@/api/failure'
import { hasContent } from '@/utils/hasContent'
import { path } from '@/utils/path'
import type { DynamicFormRecord } from '../formRecord'
import { asList } from '../page'
import { request } from '../request'
import type { MeetInfo, RegistrationType } from './types'

/** The result of `checkLogin` if nobody is signed in. */
export const SIGNED_OUT = 89

/** Resolves with 0 if the user is signed in. Rejects if there is a problem with the account. */
export const checkLogin = () => request(async (api) => Number(await api.get('/checkToken')) || 0)

/** Whether the user is invited to a meeting that is not for everybody. */
export const checkWhiteUser = (meetId: string) =>
  request(async (api) => {
    const answer = await api.get(path`/meetInfo/checkUser/${meetId}`)
    const isRecord = typeof answer === 'object' && hasContent(answer)
    return isRecord || ['true', 'Y', '1'].includes(String(answer))
  })

export const getMeetRegistrationtype = (meetId: string) =>
  request((api) =>
    api
      .get<RegistrationType[]>(path`/meetRegistrationtype/getRegistrationtypes/${meetId}`)
      .then(asList),
  )

/** Resolves with a record without `formId` if the meeting has no form. */
export const getMeetDynamicForm = (meetId: string) =>
  request(async (api) => {
    const form = await api.get<DynamicFormRecord>(path`/meetInfo/getMeetDynamicForm/${meetId}`)
    return form ?? {}
  })

/** `registrationType` is the option that the user has chosen, if the meeting offers several. */
export const joinMeet = (meetId: string, registrationType: TypeId = NO_TYPE) =>
  change({ meetId, joinStatus: 1, registrationType })

/** Cancels the user's registration. */
export const leaveMeet = (meetId: string) =>
  change({ meetId, joinStatus: 2, registrationType: NO_TYPE })

export type TypeId = RegistrationType['id']
const NO_TYPE = 0

const change = (data: { meetId: string; joinStatus: 1 | 2; registrationType: TypeId }) =>
  request((api) =>
    api.post('/meetInfo/joinMeet', { data }).catch(async (failure) => {
      // If only the response was lost, the meeting shows whether the change was made.
      const meeting = isUnanswered(failure) ? await readMeeting(api, data.meetId) : undefined
      if (!meeting || isJoined(meeting) !== (data.joinStatus === 1)) throw failure
    }),
  )

/** Whether the user is registered, even if the fee isn't paid yet. */
export const isJoined = ({ joinStatus }: MeetInfo) => !!joinStatus && joinStatus !== 'JOIN_NOT'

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
