import { useEffect } from 'react'
import type { LoadedMeeting } from './BasicInfo'

type ReportMeetingProps = LoadedMeeting & { onChange: (meeting: LoadedMeeting) => void }

/** Renders nothing. It passes the meeting from `MeetJoinWrapper` to the rest of the page. */
export function ReportMeeting({ meetInfo, initData, onChange }: ReportMeetingProps) {
  useEffect(() => onChange({ meetInfo, initData }), [meetInfo, initData, onChange])
  return null
}
