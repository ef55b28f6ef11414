import { deriveMeetingStatus, isPaid, meetStatusText } from '@/components/Meet/status'
import { type LiveDetail, startOf, type Webcast } from '@/services/live/webcasts'
import type { MeetInfo } from '@/services/meet/types'
import { isWebAddress } from '@/utils/links'

/** What a viewer has to pass before she may watch. */
export type Gate = 'WECHAT' | 'MEETING' | 'LOGIN' | 'FORM'

/** `hasForm`: this device knows that she has filled in the organiser's form. */
export function gateOf(detail: LiveDetail, hasForm: boolean): Gate | undefined {
  const { isNeedLogin, isNeedPay, liveInfoModel: webcast } = detail
  if (webcast?.meetId && (isNeedLogin === 'Y' || isNeedPay === 'Y')) return 'MEETING'
  if (isNeedLogin === 'Y') return 'LOGIN'
  const wantsForm = webcast?.isNeedForm === 2 && webcast.isFormed !== 2
  return wantsForm && !hasForm ? 'FORM' : undefined
}

/** The address of the live stream or of the recording, once there is one. */
export function sourceOf({ streamState, hls, replayUrl }: Webcast): string | undefined {
  const address = streamState === 'playing' ? hls : replayUrl
  return address && isWebAddress(address) ? address : undefined
}

/** Whether the stream may come at any moment: its time has come, or it is said to be on. */
export function isDue(webcast: Webcast): boolean {
  const { streamState } = webcast
  if (sourceOf(webcast)) return false
  const start = startOf(webcast)
  return streamState === 'playing' || (streamState === 'prepare' && !!start && start <= Date.now())
}

/** What there is to do about it. */
export type WayOn = 'login' | 'form' | 'meeting' | 'list' | 'reload'

export type Word = [text: string, wayOn?: WayOn]

/** Why there is no picture yet. Nothing where the page says it already: the countdown, the join bar. */
export function wordFor(
  webcast: Webcast,
  gate: Gate | undefined,
  viewer: { mustSignIn: boolean; meeting?: MeetInfo },
): Word | undefined {
  switch (gate) {
    case 'WECHAT':
      return ['正在通过微信登录']
    case 'LOGIN':
      return ['登录后观看直播', 'login']
    case 'FORM':
      return ['应主办方要求，请先填写表单信息', 'form']
    case 'MEETING':
      return viewer.mustSignIn ? ['登录后观看直播', 'login'] : registrationWord(viewer.meeting)
    default:
      return streamWord(webcast)
  }
}

function registrationWord(meeting?: MeetInfo): Word | undefined {
  if (!meeting) return undefined
  if (isPaid(meeting)) return ['正在确认您的报名，请稍候']
  const status = deriveMeetingStatus(meeting)
  if (status === 'JOIN_NOT') return ['报名后观看直播', 'meeting']
  if (status === 'JOIN_PAY_WAIT' || status === 'JOIN_UPLOADING') return ['缴费后观看直播']
  const isOver = !status || status.startsWith('MEETING')
  return [isOver ? '报名已结束' : meetStatusText[status], 'meeting']
}

function streamWord(webcast: Webcast): Word | undefined {
  if (isDue(webcast)) return ['直播即将开始，请稍候', 'reload']
  if (webcast.streamState === 'prepare')
    return startOf(webcast) ? undefined : ['直播未开始', 'list']
  return [webcast.streamState === 'prepareReplay' ? '回放视频处理中' : '直播已结束', 'list']
}
