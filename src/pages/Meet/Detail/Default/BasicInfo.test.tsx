/*
 * Checks that the payment period appears when at least one of its dates is known.
 */
import { render, screen } from '@testing-library/react-native'
import type { MeetJoinState } from '@/components/Meet/MeetJoinWrapper'
import { BasicInfo } from './BasicInfo'

test.each([
  ['no term', {}, null],
  ['only an end', { payEndDate: '2026-05-11' }, '缴费时间： ~ 2026-05-11'],
])('the payment period of a due fee is shown if it is known: %s', (_, term, text) => {
  const meetInfo = { id: '1', meetName: '护理学会年会', money: 600, ...term }
  const meeting = { meetInfo, meetingStatus: 'JOIN_PAY_WAIT' } as MeetJoinState
  render(<BasicInfo {...meeting} />)
  // A missing element and an expected `null` compare as equal, so one assertion covers both cases.
  expect(screen.queryByText(/缴费时间/)?.props.children ?? null).toBe(text)
})
