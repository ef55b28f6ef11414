import { parseJson } from '@/utils/json'

/** A kind of shift that a department works, such as the night shift. */
export type ShiftType = {
  id: number
  name: string
  /** A `ShiftTime` as JSON text. */
  time?: string
  color?: string
  /** 0 work, 1 rest. */
  mode?: number
  groupId?: number
  isEnable?: string
  /** The position in its group, from 0. */
  coefficient?: number
}

export type ShiftTime = {
  /** In hours. */
  duration?: number
  /** If `startAlternate` or `endAlternate` is 1, that time is on the next day. */
  timeRange?: { start: string; end: string; startAlternate: number; endAlternate: number }[]
}

/** `isEnable` is "Y" for the group in use. */
export type ShiftTypeGroup = { id: number; name: string; isEnable?: string; types?: ShiftType[] }

/** Shifts that often follow each other; `typeIds` holds their ids in order, as JSON text. */
export type ShiftCombination = { id: number; typeIds?: string }

export const shiftTime = ({ time }: { time?: string }) => parseJson<ShiftTime>(time, {})

/** Such as "08:00-12:00 14:00-18:00" or "20:00-次日08:00". */
export function shiftRanges(shift: { time?: string }, separator = ' '): string {
  const clock = (time: string, isNextDay: number) => (isNextDay ? `次日${time}` : time)
  return (shiftTime(shift).timeRange ?? [])
    .map((range) =>
      [clock(range.start, range.startAlternate), clock(range.end, range.endAlternate)].join('-'),
    )
    .join(separator)
}

function shiftHours(shift: ShiftType): string {
  const { duration } = shiftTime(shift)
  return `${duration ? Math.round(duration * 10) / 10 : '-'}小时`
}

const withTexts = (group: ShiftTypeGroup) => ({
  ...group,
  label: group.name,
  isDefault: group.isEnable === 'Y',
  items: (group.types ?? []).map((type) => ({
    ...type,
    timeStr: shiftHours(type),
    rangeStr: shiftRanges(type),
  })),
})

/** The list begins with the group in use. */
export const listGroups = (groups: ShiftTypeGroup[]) =>
  groups.map(withTexts).sort((a, b) => Number(b.isDefault) - Number(a.isDefault))

/** Adds the shift types to each combination, without those that no longer exist. */
export const withTypes = (combinations: ShiftCombination[], types: Record<string, ShiftType>) =>
  combinations.map((combination) => ({
    ...combination,
    types: parseJson<number[]>(combination.typeIds, []).flatMap((id) => types[id] ?? []),
  }))
