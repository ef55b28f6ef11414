import dayjs from 'dayjs'
import { CountdownBand } from '@/components/CountdownBand'
import { useTimeLeft } from '@/hooks/useTimeLeft'
import type { MeetInfo, MeetPhase } from '@/services/meet/types'

const begun: readonly (MeetPhase | undefined)[] = ['MEETING_ON', 'MEETING_ON_JOIN', 'MEETING_END']

/** The seconds until a meeting begins, or nothing once it has; then the page loads it again. */
export function useTimeToStart({ startDate, meetStatus }: MeetInfo, reload?: () => void) {
  const left = useTimeLeft(startDate ? dayjs(startDate).valueOf() : 0, reload, 30)
  return startDate && !begun.includes(meetStatus) ? left : undefined
}

export function Countdown({ meeting, reload }: { meeting: MeetInfo; reload: () => void }) {
  const left = useTimeToStart(meeting, reload)
  return left === undefined ? null : <CountdownBand label="距离会议开始还有" left={left} />
}
