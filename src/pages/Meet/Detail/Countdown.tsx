/*
 * Shows the time left until a meeting starts, and nothing once it has begun or if it has no start
 * date.
 */
import dayjs from 'dayjs'
import { CountdownBand } from '@/components/CountdownBand'
import { useTimeLeft } from '@/hooks/useTimeLeft'
import type { MeetInfo, MeetPhase } from '@/services/meet/types'

const begun: readonly (MeetPhase | undefined)[] = ['MEETING_ON', 'MEETING_ON_JOIN', 'MEETING_END']

/** Returns the seconds until a meeting begins, and undefined afterwards. Calls `reload` when it begins. */
export function useTimeToStart({ startDate, meetStatus }: MeetInfo, reload?: () => void) {
  const left = useTimeLeft(startDate ? dayjs(startDate).valueOf() : 0, reload, 30)
  // The status outranks the clock: a meeting already marked as begun has no countdown, even if
  // `startDate` lies ahead. Without a date, the 0 passed above is never shown.
  return startDate && !begun.includes(meetStatus) ? left : undefined
}

export function Countdown({ meeting, reload }: { meeting: MeetInfo; reload: () => void }) {
  const left = useTimeToStart(meeting, reload)
  return left === undefined ? null : <CountdownBand label="距离会议开始还有" left={left} />
}
