import { useEffect } from 'react'
import type { JoinedMeeting } from './BasicInfo'

type JoinNewsProps = JoinedMeeting & { tell: (meeting: JoinedMeeting) => void }

/** Tells the page what the join bar, at its foot, has loaded of the meeting. */
export function JoinNews({ meetInfo, initData, tell }: JoinNewsProps) {
  useEffect(() => tell({ meetInfo, initData }), [meetInfo, initData, tell])
  return null
}
