/*
 * Translates shift times between the wheel's points, the text on the screen and the stored record,
 * and measures and checks them. Lengths are counted in minutes from the start of the first day.
 * The next day is 'tomorrow' in a point and 1 in the record, and `toShiftTime` and `rangesOf`
 * convert between the two.
 */
import type { PickerOption } from '@/components/Form/field'
import type { WheelPath } from '@/components/Form/sheets/wheel'
import { type ShiftTime, shiftTime } from '@/services/schedule/shiftRecords'

/** The day, the hour and the minute; empty as long as nothing is chosen. */
export type TimePoint = WheelPath
export type TimeRange = { startTime: TimePoint; endTime: TimePoint }

/**
 * Shared by all empty ranges, so a change has to replace it and never write into it.
 */
export const NO_RANGE: TimeRange = { startTime: [], endTime: [] }

const twoDigits = (value: unknown) => String(value).padStart(2, '0')
const upTo = (count: number, unit: string, children?: PickerOption[]) =>
  Array.from({ length: count }, (_, value) => ({ label: twoDigits(value) + unit, value, children }))

/**
 * One list of minutes serves all hours, and one list of hours serves both days.
 */
const hours = upTo(24, '时', upTo(60, '分'))
export const DAYS = [
  { label: '当日', value: 'today', children: hours },
  { label: '次日', value: 'tomorrow', children: hours },
]

const isNextDay = ([day]: TimePoint) => day === 'tomorrow'
const clockOf = ([, hour, minute]: TimePoint) => `${twoDigits(hour)}:${twoDigits(minute)}`

export const pointText = (point: TimePoint) =>
  point.length ? `${isNextDay(point) ? '次日' : ''}${clockOf(point)}` : undefined

/**
 * 次日08:00 gives 1440 + 480 = 1920. An empty point gives NaN, so completeness must be checked
 * first.
 */
const minutesOf = (point: TimePoint) =>
  Number(isNextDay(point)) * 1440 + Number(point[1]) * 60 + Number(point[2])

const lengthOf = ({ startTime, endTime }: TimeRange) => minutesOf(endTime) - minutesOf(startTime)

const isComplete = ({ startTime, endTime }: TimeRange) => !!startTime.length && !!endTime.length

/** In hours. Undefined while a start or an end is missing. */
export const durationOf = (ranges: TimeRange[]) =>
  ranges.every(isComplete)
    ? ranges.reduce((sum, range) => sum + lengthOf(range), 0) / 60
    : undefined

export function findTimeMistake(ranges: TimeRange[]): string | undefined {
  // Must come first: a length of NaN is not below 10 and would pass the next check.
  if (!ranges.length || !ranges.every(isComplete)) return '请完善时间段填写！'
  return ranges.some((range) => lengthOf(range) < 10)
    ? '请正确填写时间！结束时间应晚于开始时间10分钟以上'
    : undefined
}

/**
 * Expects complete ranges, since an empty point has no clock time to write.
 */
export const toShiftTime = (ranges: TimeRange[]): ShiftTime => ({
  duration: durationOf(ranges),
  timeRange: ranges.map(({ startTime, endTime }) => ({
    start: clockOf(startTime),
    end: clockOf(endTime),
    startAlternate: Number(isNextDay(startTime)),
    endAlternate: Number(isNextDay(endTime)),
  })),
})

/**
 * '08:00' becomes the numbers 8 and 0, like the values of the wheel's options.
 */
const pointAt = (clock: string, alternate: number): TimePoint => [
  alternate ? 'tomorrow' : 'today',
  ...clock.split(':').map(Number),
]

export const rangesOf = (type: { time?: string }): TimeRange[] =>
  (shiftTime(type).timeRange ?? []).map(({ start, end, startAlternate, endAlternate }) => ({
    startTime: pointAt(start, startAlternate),
    endTime: pointAt(end, endAlternate),
  }))
