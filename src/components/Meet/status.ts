import type { MeetInfo, MeetPhase, MeetStatus } from '@/services/meet/types'

export const meetStatusText: Record<MeetStatus, string> = {
  JOIN_NOT_START: '报名未开始',
  JOIN_START: '报名进行中',
  JOIN_END: '报名截止',
  MEETING_NOT_START: '会议未开始',
  MEETING_ON_JOIN: '会议进行中',
  MEETING_ON: '会议进行中',
  MEETING_END: '会议已结束',
  JOIN_NOT: '去报名',
  JOIN_OK: '已成功报名',
  JOIN_UPLOADING: '上传转账凭证',
  JOIN_UPLOAD_VERIFY: '转账凭证审核中',
  JOIN_UPLOAD_VERIFY_BACK: '转账凭证审核不通过',
  JOIN_UPLOAD_VERIFY_OK: '已成功付款报名',
  JOIN_PAY_NOT_START: '支付未开始',
  JOIN_PAY_END: '支付已结束',
  JOIN_PAY_WAIT: '去付款',
  JOIN_PAY_OK: '已成功付款报名',
}

/** A meeting without a fee may have the amount "0.00". */
export const hasFee = ({ money }: MeetInfo) => !!money && Number(money) !== 0

const isRegistrationOpen = (phase?: MeetPhase) =>
  phase === 'JOIN_START' || phase === 'MEETING_ON_JOIN'

/**
 * Returns the one state that a meeting's page shows. While registration is open, that is the state of the
 * user's registration or fee. Otherwise, it is the phase of the meeting.
 */
export function deriveMeetingStatus(meeting?: MeetInfo): MeetStatus | '' {
  const { meetStatus, joinStatus, payStatus } = meeting ?? {}
  if (!meeting || !isRegistrationOpen(meetStatus)) return meetStatus ?? ''
  if (joinStatus === 'JOIN_NOT') return joinStatus
  if (joinStatus === 'JOIN_OK') return (hasFee(meeting) ? payStatus : joinStatus) ?? ''
  return (payStatus === 'JOIN_PAY_WAIT' ? joinStatus : payStatus) ?? ''
}

/** Whether the user is registered and owes no fee. */
export const isPaid = (meeting: MeetInfo) =>
  (meeting.joinStatus === 'JOIN_OK' && !hasFee(meeting)) ||
  meeting.joinStatus === 'JOIN_UPLOAD_VERIFY_OK' ||
  meeting.payStatus === 'JOIN_PAY_OK'

/** Whether the user can still change or cancel her registration. */
export function canCancel(meeting: MeetInfo): boolean {
  const status = deriveMeetingStatus(meeting)
  if (status === 'JOIN_PAY_NOT_START') return meeting.joinStatus === 'JOIN_OK'
  return status === 'JOIN_PAY_WAIT' || status === 'JOIN_OK' || status === 'JOIN_UPLOADING'
}

/** In these states, the main button is disabled. */
export const disabledStatus: readonly string[] = [
  'JOIN_END',
  'MEETING_NOT_START',
  'MEETING_END',
] satisfies MeetStatus[]
