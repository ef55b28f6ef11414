import { Tag, type TagType } from '@/components/Tag'
import type { MeetPhase } from '@/services/meet.types'

const tags: Record<MeetPhase, [text: string, type: TagType]> = {
  JOIN_NOT_START: ['报名未开始', 'danger'],
  JOIN_START: ['报名进行中', 'warn'],
  JOIN_END: ['报名截止', 'info'],
  MEETING_NOT_START: ['会议未开始', 'primary'],
  MEETING_ON: ['会议进行中', 'success'],
  MEETING_ON_JOIN: ['会议进行中', 'success'],
  MEETING_END: ['会议已结束', 'info'],
}

/** How far a meeting is. */
export function StatusTag({ status }: { status?: MeetPhase }) {
  const [text, type] = (status && tags[status]) ?? []
  return <Tag text={text} type={type} />
}
