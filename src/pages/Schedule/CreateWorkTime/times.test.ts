/*
 * Checks durations, mistakes and the stored form of shift times. The cases are written as short
 * text, which the helpers turn into time points.
 */
import { durationOf, findTimeMistake, rangesOf, type TimePoint, toShiftTime } from './times'

/**
 * '次日08:00' becomes `['tomorrow', 8, 0]`, and an empty text becomes an empty point, as in
 * '14:00-'.
 */
const at = (clock: string): TimePoint => {
  const [, next, hour, minute] = /^(次日)?(\d+):(\d+)$/.exec(clock) ?? []
  return clock ? [next ? 'tomorrow' : 'today', Number(hour), Number(minute)] : []
}
const ranges = (text: string) =>
  text.split(' ').map((range) => {
    const [start = '', end = ''] = range.split('-')
    return { startTime: at(start), endTime: at(end) }
  })

/**
 * Exactly ten minutes are enough, nine are not. Without 次日, 20:00-08:00 runs backwards: 480 - 1200
 * = -720 minutes, or -12 hours.
 */
const TOO_SHORT = '请正确填写时间！结束时间应晚于开始时间10分钟以上'

test.each([
  ['08:00-12:00 14:00-17:30', 7.5, undefined],
  ['20:00-次日08:00', 12, undefined],
  ['次日01:00-次日07:00', 6, undefined],
  ['08:00-08:10', 1 / 6, undefined],
  ['08:00-08:09', 0.15, TOO_SHORT],
  ['20:00-08:00', -12, TOO_SHORT],
  ['08:00-12:00 14:00-', undefined, '请完善时间段填写！'],
])('the times %s last %s hours, and the form shows the mistake %s', (text, duration, mistake) => {
  expect(durationOf(ranges(text))).toEqual(duration)
  expect(findTimeMistake(ranges(text))).toBe(mistake)
})

test('a night shift is stored with a flag for the next day, and read again', () => {
  const night = ranges('20:00-次日08:00')
  const time = JSON.stringify(toShiftTime(night))
  expect(time).toBe(
    '{"duration":12,"timeRange":[{"start":"20:00","end":"08:00","startAlternate":0,"endAlternate":1}]}',
  )
  expect(rangesOf({ time })).toEqual(night)
})
