import type { MeetInfo } from '@/services/meet/types'
import { canCancel, deriveMeetingStatus, isPaid } from './status'

const open = { id: '1', meetName: '论坛', meetStatus: 'JOIN_START' } as const

const cases: Record<string, [Partial<MeetInfo>, status: string, paid: boolean, cancel: boolean]> = {
  'without a fee': [{ joinStatus: 'JOIN_OK' }, 'JOIN_OK', true, true],
  'with a fee of "0.00"': [{ joinStatus: 'JOIN_OK', money: '0.00' }, 'JOIN_OK', true, true],
  'fee due': [
    { joinStatus: 'JOIN_OK', money: 200, payStatus: 'JOIN_PAY_WAIT' },
    'JOIN_PAY_WAIT',
    false,
    true,
  ],
  'fee paid': [
    { joinStatus: 'JOIN_OK', money: 200, payStatus: 'JOIN_PAY_OK' },
    'JOIN_PAY_OK',
    true,
    false,
  ],
  'a voucher to upload, while the meeting is on': [
    { meetStatus: 'MEETING_ON_JOIN', joinStatus: 'JOIN_UPLOADING', payStatus: 'JOIN_PAY_WAIT' },
    'JOIN_UPLOADING',
    false,
    true,
  ],
  'a voucher before the payment opens': [
    { joinStatus: 'JOIN_UPLOAD_VERIFY', payStatus: 'JOIN_PAY_NOT_START' },
    'JOIN_PAY_NOT_START',
    false,
    false,
  ],
  'an accepted voucher, registration over': [
    { meetStatus: 'MEETING_NOT_START', joinStatus: 'JOIN_UPLOAD_VERIFY_OK' },
    'MEETING_NOT_START',
    true,
    false,
  ],
}

test.each(Object.entries(cases))('a registration %s', (_, [fields, status, paid, cancel]) => {
  const meeting = { ...open, ...fields }
  expect(deriveMeetingStatus(meeting)).toBe(status)
  expect(isPaid(meeting)).toBe(paid)
  expect(canCancel(meeting)).toBe(cancel)
})
