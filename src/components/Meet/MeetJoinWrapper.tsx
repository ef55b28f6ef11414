import type { ReactNode } from 'react'
import { asFailure, type Failure, isExpiredLogin } from '@/api/failure'
import { useMiniProgramTitle } from '@/hooks/useMiniProgramTitle'
import { useRecord } from '@/hooks/useRecord'
import { getMeetInfo } from '@/services/meet/meeting'
import { checkLogin, SIGNED_OUT } from '@/services/meet/registration'
import type { MeetInfo, MeetStatus } from '@/services/meet/types'
import { useDispatch, useSelector } from '@/store'
import { withTimeout } from '@/utils/withTimeout'
import { Header } from '../Header'
import { Notice } from '../Notice'
import { hasJustPaid } from '../Order/payments'
import { showFailure } from '../Toast/toasts'
import { IdentityGate } from './IdentityGate'
import { JoinBar } from './JoinBar'
import { deriveMeetingStatus, isPaid } from './status'
import { type Registration, useRegistration } from './useRegistration'

/** A meeting as its page shows it. */
export type MeetJoinState = {
  meetInfo: MeetInfo
  /** What is shown of the meeting's phase, her registration and its fee. */
  meetingStatus: MeetStatus | ''
  isPaySuccess: boolean
  /** `SIGNED_OUT`, 90 with an incomplete profile, else signed in. */
  loginStatus: number
  /** The pictures at the top. */
  swiperList: string[]
  /** There is something to register for, to change or to pay. */
  showBottom: boolean
  /** Loads the meeting again. */
  initData: () => Promise<void>
  /** What she can do about hers, for a bar of the page's own. */
  registration: Registration
}

type MeetJoinWrapperProps = {
  /** The meeting. */
  id: string
  /** The webcast on whose page it stands, which has a header of its own. */
  liveId?: string
  render: (state: MeetJoinState) => ReactNode
  /** The page draws its bar itself, or has none. */
  hasOwnBar?: boolean
  children?: ReactNode
}

/**
 * Loads a meeting, lets only the invited see an exclusive one, and carries the registration: by form
 * or by type, its changes, its end, and the way to its fee.
 *
 *     <MeetJoinWrapper id={id} render={({ meetInfo }) => <Programme meeting={meetInfo} />} />
 */
export function MeetJoinWrapper({ id, liveId, ...page }: MeetJoinWrapperProps) {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(({ auth }) => !!auth.token)

  async function load() {
    const login = withTimeout(dispatch(checkLogin()).catch(asFailure), isSignedIn ? 0 : SIGNED_OUT)
    const meetInfo = await withPayment(await dispatch(getMeetInfo(id)))
    return { meetInfo, loginStatus: statusOf(await login) }
  }
  const { record, change, ...loading } = useRecord(id, load, '会议加载失败')
  useMiniProgramTitle(record?.meetInfo.meetName)

  async function readNow() {
    const latest = await load()
    change(latest)
    return latest.meetInfo
  }

  if (record) {
    const meeting = { ...record, ...page, liveId, readNow }
    return <Meeting {...meeting} initData={loading.reload} />
  }
  return (
    <>
      {!liveId && <Header title="会议详情" />}
      <Notice {...loading} isSmall={!!liveId} gone="会议不存在" />
    </>
  )
}

/** The platform may hear later than she does that WeChat has taken her fee. */
async function withPayment(meeting: MeetInfo): Promise<MeetInfo> {
  const { docNo, payStatus } = meeting
  const isOpen = !!docNo && payStatus === 'JOIN_PAY_WAIT'
  return isOpen && (await hasJustPaid({ docNo }))
    ? { ...meeting, payStatus: 'JOIN_PAY_OK' }
    : meeting
}

/** A meeting is shown whatever is wrong with her login. */
function statusOf(login: number | Failure): number {
  if (typeof login === 'number') return login
  // An incomplete profile is asked about once she registers.
  if (login.code !== 90) showFailure(login, '')
  return isExpiredLogin(login) ? SIGNED_OUT : (login.code ?? 0)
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
