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

/** Organisers write "0.00", too. */
export const hasFee = ({ money }: MeetInfo) => !!money && Number(money) !== 0

const isRegistrationOpen = (phase?: MeetPhase) =>
  phase === 'JOIN_START' || phase === 'MEETING_ON_JOIN'

/**
 * What a meeting's page shows of its three states: while registration is open, how far she is with
 * hers or with its fee; else how far the meeting is.
 */
export function deriveMeetingStatus(meeting?: MeetInfo): MeetStatus | '' {
  const { meetStatus, joinStatus, payStatus } = meeting ?? {}
  if (!meeting || !isRegistrationOpen(meetStatus)) return meetStatus ?? ''
  if (joinStatus === 'JOIN_NOT') return joinStatus
  if (joinStatus === 'JOIN_OK') return (hasFee(meeting) ? payStatus : joinStatus) ?? ''
  return (payStatus === 'JOIN_PAY_WAIT' ? joinStatus : payStatus) ?? ''
}

/** Whether she takes part, and owes nothing for it. */
export const isPaid = (meeting: MeetInfo) =>
  (meeting.joinStatus === 'JOIN_OK' && !hasFee(meeting)) ||
  meeting.joinStatus === 'JOIN_UPLOAD_VERIFY_OK' ||
  meeting.payStatus === 'JOIN_PAY_OK'

/** Whether she is registered, and may still change her answers or cancel. */
export function canCancel(meeting: MeetInfo): boolean {
  const status = deriveMeetingStatus(meeting)
  if (status === 'JOIN_PAY_NOT_START') return meeting.joinStatus === 'JOIN_OK'
  return status === 'JOIN_PAY_WAIT' || status === 'JOIN_OK' || status === 'JOIN_UPLOADING'
}

/** While these are shown, the main button rests. */
export const disabledStatus: readonly string[] = [
  'JOIN_END',
  'MEETING_NOT_START',
  'MEETING_END',
] satisfies MeetStatus[]
