import { useRef } from 'react'
import type { VideoProgress } from '@/components/Video'
import { updatePlayTime, type Webcast } from '@/services/live/webcasts'
import { useDispatch, useSelector } from '@/store'

const MINUTE = 60
/** If the position moves by more seconds than this at once, the viewer has skipped a part. */
const LONGEST_STEP = 5

/**
 * Sends a record for each minute that the viewer has really watched, and one when she reaches the end. The 60
 * seconds of a minute may come from different parts of the webcast.
 */
export function useViewRecords(webcast?: Webcast) {
  const dispatch = useDispatch()
  const requestId = useSelector(({ live }) => live.requestId)
  const played = useRef(0)
  const position = useRef(0)
  const hasEnded = useRef(false)

  function report() {
    if (webcast) dispatch(updatePlayTime({ liveId: webcast.id, requestId })).catch(() => {})
  }

  function onProgress({ currentTime }: VideoProgress) {
    const step = currentTime - position.current
    position.current = currentTime
    if (step > 0 && step < LONGEST_STEP) played.current += step
    if (played.current < MINUTE) return
    played.current -= MINUTE
    if (webcast?.isRecordViewTime === '1') report()
  }

  function onEnd() {
    if (!hasEnded.current) report()
    hasEnded.current = true
  }
  return { onProgress, onEnd }
}
