import { deriveMeetingStatus, isPaid, meetStatusText } from '@/components/Meet/status'
import { type LiveDetail, startOf, type Webcast } from '@/services/live/webcasts'
import type { MeetInfo } from '@/services/meet/types'
import { isWebAddress } from '@/utils/links'

/** What a viewer has to do before she can watch: sign in, register for the meeting, or fill in a form. */
export type Gate = 'WECHAT' | 'MEETING' | 'LOGIN' | 'FORM'

/** `hasSentForm` says whether this device has sent the form. The server can't recognise visitors. */
export function gateOf(detail: LiveDetail, hasSentForm: boolean): Gate | undefined {
  const { isNeedLogin, isNeedPay, liveInfoModel: webcast } = detail
  if (webcast?.meetId && (isNeedLogin === 'Y' || isNeedPay === 'Y')) return 'MEETING'
  if (isNeedLogin === 'Y') return 'LOGIN'
  const wantsForm = webcast?.isNeedForm === 2 && webcast.isFormed !== 2
  return wantsForm && !hasSentForm ? 'FORM' : undefined
}

/** The address of the live stream or of the recording, once there is one. */
export function sourceOf({ streamState, hls, replayUrl }: Webcast): string | undefined {
  const address = streamState === 'playing' ? hls : replayUrl
  return address && isWebAddress(address) ? address : undefined
}

/** Whether a stream should be running by now, or is live according to the server, but has no address yet. */
export function isDue(webcast: Webcast): boolean {
  const { streamState } = webcast
  if (sourceOf(webcast)) return false
  const start = startOf(webcast)
  return streamState === 'playing' || (streamState === 'prepare' && !!start && start <= Date.now())
}

/** What the button on the cover does. */
export type CoverAction = 'login' | 'form' | 'meeting' | 'list' | 'reload'

export type CoverMessage = [text: string, action?: CoverAction]

/** Says why no video plays. Returns undefined if the countdown or the join bar already says it. */
export function messageFor(
  webcast: Webcast,
  gate: Gate | undefined,
  viewer: { mustSignIn: boolean; meeting?: MeetInfo },
): CoverMessage | undefined {
  switch (gate) {
    case 'WECHAT':
      return ['正在通过微信登录']
    case 'LOGIN':
      return ['登录后观看直播', 'login']
    case 'FORM':
      return ['应主办方要求，请先填写表单信息', 'form']
    case 'MEETING':
      return viewer.mustSignIn ? ['登录后观看直播', 'login'] : registrationMessage(viewer.meeting)
    default:
      return streamMessage(webcast)
  }
}

function registrationMessage(meeting?: MeetInfo): CoverMessage | undefined {
  if (!meeting) return undefined
  if (isPaid(meeting)) return ['正在确认您的报名，请稍候']
  const status = deriveMeetingStatus(meeting)
  if (status === 'JOIN_NOT') return ['报名后观看直播', 'meeting']
  if (status === 'JOIN_PAY_WAIT' || status === 'JOIN_UPLOADING') return ['缴费后观看直播']
  const isOver = !status || status.startsWith('MEETING')
  return [isOver ? '报名已结束' : meetStatusText[status], 'meeting']
}

function streamMessage(webcast: Webcast): CoverMessage | undefined {
  if (isDue(webcast)) return ['直播即将开始，请稍候', 'reload']
  if (webcast.streamState === 'prepare')
    return startOf(webcast) ? undefined : ['直播未开始', 'list']
  return [webcast.streamState === 'prepareReplay' ? '回放视频处理中' : '直播已结束', 'list']
}
