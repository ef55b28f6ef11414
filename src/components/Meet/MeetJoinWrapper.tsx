import type { ReactNode } from 'react'
import { asFailure, isExpiredLogin, isUnanswered } from '@/api/failure'
import { useMiniProgramTitle } from '@/hooks/useMiniProgramTitle'
import { useRecord } from '@/hooks/useRecord'
import { checkLogin, SIGNED_OUT } from '@/services/meet/registration'
import type { MeetInfo, MeetStatus } from '@/services/meet/types'
import { useDispatch, useSelector } from '@/store'
import { Header } from '../Header'
import { Notice } from '../Notice'
import { showFailure } from '../Toast/toasts'
import { IdentityGate } from './IdentityGate'
import { JoinBar } from './JoinBar'
import { loadMeeting } from './loadMeeting'
import { deriveMeetingStatus, isPaid } from './status'
import { type Registration, useRegistration } from './useRegistration'

export type MeetJoinState = {
  meetInfo: MeetInfo
  /** The result of `deriveMeetingStatus`. */
  meetingStatus: MeetStatus | ''
  isPaySuccess: boolean
  /**
   * `SIGNED_OUT` if nobody is signed in, and 90 if the user's profile is incomplete. Undefined until the server has
   * said so: if her login has expired, `meetInfo` doesn't contain her registration.
   */
  loginStatus?: number
  /** The pictures at the top. */
  swiperList: string[]
  /** There is a button to show, for example to register, to change the registration or to pay. */
  showBottom: boolean
  /** Loads the meeting again. */
  initData: () => Promise<void>
  /** For pages with their own buttons. */
  registration: Registration
}

type MeetJoinWrapperProps = {
  /** The meeting. */
  id: string
  /** The webcast whose page shows the meeting. That page has its own header. */
  liveId?: string
  render: (state: MeetJoinState) => ReactNode
  /** The page renders its own buttons, or none. */
  hasOwnBar?: boolean
  children?: ReactNode
}

/**
 * Loads a meeting, and adds the buttons with which the user registers, changes or cancels her registration,
 * and pays. An exclusive meeting is only shown to invited users.
 *
 *     <MeetJoinWrapper id={id} render={({ meetInfo }) => <Programme meeting={meetInfo} />} />
 */
export function MeetJoinWrapper({ id, liveId, ...page }: MeetJoinWrapperProps) {
  const dispatch = useDispatch()
  const loginStatus = useLoginStatus()
  const load = () => dispatch(loadMeeting(id))
  const { record: meetInfo, change, ...loading } = useRecord(id, load, '会议加载失败')
  useMiniProgramTitle(meetInfo?.meetName)

  async function loadLatest() {
    const latest = await load()
    change(latest)
    return latest
  }

  if (meetInfo) {
    const meeting = { meetInfo, loginStatus, ...page, liveId, loadLatest }
    return <Meeting {...meeting} initData={loading.reload} />
  }
  return (
    <>
      {!liveId && <Header title="会议详情" />}
      <Notice {...loading} isSmall={!!liveId} gone="会议不存在" />
    </>
  )
}

/** The meeting is also shown without an answer. */
function useLoginStatus(): number | undefined {
  const dispatch = useDispatch()
  const token = useSelector(({ auth }) => auth.token)
  const { record } = useRecord(token, () => dispatch(checkLogin()).catch(refusedStatus))
  return record ?? (token ? undefined : SIGNED_OUT)
}

function refusedStatus(reason: unknown): number {
  if (isUnanswered(reason)) throw reason
  const { code = 0 } = asFailure(reason)
  // The user is asked to complete her profile when she registers.
  if (code !== 90) showFailure(reason, '')
  return isExpiredLogin(reason) ? SIGNED_OUT : code
}

type MeetingProps = Omit<MeetJoinWrapperProps, 'id'> & Parameters<typeof useRegistration>[0]

function Meeting({ render, hasOwnBar, children, ...meeting }: MeetingProps) {
  const { meetInfo, loginStatus, initData } = meeting
  const registration = useRegistration(meeting)
  const meetingStatus = deriveMeetingStatus(meetInfo)

  const state: MeetJoinState = {
    meetInfo,
    meetingStatus,
    isPaySuccess: isPaid(meetInfo),
    loginStatus,
    swiperList: meetInfo.headPicUrl?.split(',').filter(Boolean) ?? [],
    showBottom: !!meetingStatus && (registration.isCancellable || !!registration.label),
    initData,
    registration,
  }
  const page = (
    <>
      {render(state)}
      {!hasOwnBar && <JoinBar {...state} />}
      {children}
    </>
  )
  if (meetInfo.meetType !== '2') return page
  return (
    <IdentityGate id={meetInfo.id} hasHeader={!meeting.liveId}>
      {page}
    </IdentityGate>
  )
}
