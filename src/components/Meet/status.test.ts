/*
 * Checks three functions against one table, since they read the same fields and have to agree on
 * each registration. A row holds the fields that differ from `open`, then the expected state,
 * whether it is paid and whether it can be cancelled.
 */
import type { MeetInfo } from '@/services/meet/types'
import { canCancel, deriveMeetingStatus, isPaid } from './status'

const open = { id: '1', meetName: '论坛', meetStatus: 'JOIN_START' } as const

/**
 * With a voucher under review, `payStatus` isn't "JOIN_PAY_WAIT", so it becomes the state. For
 * "JOIN_PAY_NOT_START", `canCancel` wants a `joinStatus` of "JOIN_OK" and returns false here.
 */
const cases: Record<string, [Partial<MeetInfo>, status: string, paid: boolean, cancel: boolean]> = {
  'without a fee': [{ joinStatus: 'JOIN_OK' }, 'JOIN_OK', true, true],
  'with a fee of "0.00"': [{ joinStatus: 'JOIN_OK', money: '0.00' }, 'JOIN_OK', true, true],
  'with a fee to be paid': [
    { joinStatus: 'JOIN_OK', money: 200, payStatus: 'JOIN_PAY_WAIT' },
    'JOIN_PAY_WAIT',
    false,
    true,
  ],
  'with a paid fee': [
    { joinStatus: 'JOIN_OK', money: 200, payStatus: 'JOIN_PAY_OK' },
    'JOIN_PAY_OK',
    true,
    false,
  ],
  'with a voucher to be uploaded, during the meeting': [
    { meetStatus: 'MEETING_ON_JOIN', joinStatus: 'JOIN_UPLOADING', payStatus: 'JOIN_PAY_WAIT' },
    'JOIN_UPLOADING',
    false,
    true,
  ],
  'with a voucher under review, before payment opens': [
    { joinStatus: 'JOIN_UPLOAD_VERIFY', payStatus: 'JOIN_PAY_NOT_START' },
    'JOIN_PAY_NOT_START',
    false,
    false,
  ],
  'with an accepted voucher, after registration has ended': [
    { meetStatus: 'MEETING_NOT_START', joinStatus: 'JOIN_UPLOAD_VERIFY_OK' },
    'MEETING_NOT_START',
    true,
    false,
  ],
}

test.each(Object.entries(cases))(
  'the state of a registration %s',
  (_, [fields, status, paid, cancel]) => {
    // The row's fields come last, so its `meetStatus` replaces "JOIN_START".
    const meeting = { ...open, ...fields }
    expect(deriveMeetingStatus(meeting)).toBe(status)
    expect(isPaid(meeting)).toBe(paid)
    expect(canCancel(meeting)).toBe(cancel)
  },
)
