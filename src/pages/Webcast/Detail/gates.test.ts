/*
 * Checks the rules that decide what stands between a viewer and the video: which gate applies,
 * what the cover says, and when a stream is due. The tables vary one basic webcast and one basic
 * meeting, so each row names just what differs.
 */
import dayjs from 'dayjs'
import type { LiveDetail, Webcast } from '@/services/live/webcasts'
import type { MeetInfo } from '@/services/meet/types'
import { type Gate, gateOf, isDue, messageFor } from './gates'

/**
 * The format drops the seconds, so `at(-1)` lies one to two minutes back and `at(10)` nine to ten
 * minutes ahead. Neither is close enough to now to make a test depend on the second at which it
 * runs.
 */
const at = (minutes: number) => `${dayjs().add(minutes, 'minute').format('YYYY-MM-DD HH:mm')}~`
/**
 * Starts in the future and has no address, so by itself it is not due and gives no message.
 */
const webcast: Webcast = { id: '1', meetName: '论坛', streamState: 'prepare', liveTime: at(10) }

/**
 * The first part changes the detail, the second the webcast inside it. The third defaults to
 * false.
 */
type Case = [Partial<LiveDetail>, Partial<Webcast>, hasSentForm?: boolean]

// Some rows fix the order of the checks: a meeting comes before a plain login, and a login before
// the form.
test.each<[string, Case, Gate | undefined]>([
  ['nothing, if open to all', [{ isNeedLogin: 'N', isNeedPay: 'N' }, { meetId: '2' }], undefined],
  ['register for the meeting (login needed)', [{ isNeedLogin: 'Y' }, { meetId: '2' }], 'MEETING'],
  ['register for the meeting (payment needed)', [{ isNeedPay: 'Y' }, { meetId: '2' }], 'MEETING'],
  ['sign in, before the form', [{ isNeedLogin: 'Y' }, { isNeedForm: 2 }], 'LOGIN'],
  ['fill in the form', [{}, { isNeedForm: 2, isFormed: 1 }], 'FORM'],
  ['nothing, if the server has the form', [{}, { isNeedForm: 2, isFormed: 2 }], undefined],
  ['nothing, if this device sent the form', [{}, { isNeedForm: 2, isFormed: 1 }, true], undefined],
  ['nothing, if the form is optional', [{}, { isNeedForm: 3, isFormed: 1 }], undefined],
])('what a viewer must do before watching: %s', (_, [detail, more, hasSentForm = false], gate) => {
  expect(gateOf({ ...detail, liveInfoModel: { ...webcast, ...more } }, hasSentForm)).toBe(gate)
})

const meeting = (more: Partial<MeetInfo>): MeetInfo => ({
  id: '2',
  meetName: '论坛',
  joinStatus: 'JOIN_NOT',
  ...more,
})

// Each row holds the text, the gate, and the changes to the webcast and to the meeting. The
// 'playing' row has no `hls` address, so it counts as due.
test.each<[string | undefined, Gate | undefined, Partial<Webcast>, Partial<MeetInfo>?]>([
  // No message: the countdown is shown.
  [undefined, undefined, {}],
  ['直播即将开始，请稍候', undefined, { liveTime: at(-1) }],
  ['直播即将开始，请稍候', undefined, { streamState: 'playing' }],
  ['回放视频处理中', undefined, { streamState: 'prepareReplay' }],
  ['直播已结束', undefined, { streamState: 'end' }],
  ['登录后观看直播', 'LOGIN', {}],
  ['报名后观看直播', 'MEETING', {}, { meetStatus: 'JOIN_START' }],
  ['报名未开始', 'MEETING', {}, { meetStatus: 'JOIN_NOT_START' }],
  ['报名截止', 'MEETING', {}, { meetStatus: 'JOIN_END' }],
  ['报名已结束', 'MEETING', {}, { meetStatus: 'MEETING_ON' }],
  ['正在确认您的报名，请稍候', 'MEETING', {}, { joinStatus: 'JOIN_OK' }],
  [
    '转账凭证审核中',
    'MEETING',
    {},
    {
      meetStatus: 'JOIN_START',
      money: 80,
      joinStatus: 'JOIN_UPLOAD_VERIFY',
      payStatus: 'JOIN_PAY_WAIT',
    },
  ],
])('the cover says "%s" when the gate is %s', (...shown) => {
  const [text, gate, more, join] = shown
  const viewer = { mustSignIn: false, meeting: join && meeting(join) }
  // Compares the text alone, not the action of the button.
  expect(messageFor({ ...webcast, ...more }, gate, viewer)?.[0]).toBe(text)
})

// In the last case the state is still 'prepare', so `sourceOf` takes `replayUrl`, and having an
// address ends the waiting.
test('a stream is due from its start time until it has an address', () => {
  const late = { ...webcast, liveTime: at(-1) }
  expect([webcast, late, { ...late, replayUrl: 'https://v/1' }].map(isDue)).toEqual([
    false,
    true,
    false,
  ])
})
