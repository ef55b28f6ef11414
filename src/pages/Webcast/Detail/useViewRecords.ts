import { useRef } from 'react'
import type { VideoProgress } from '@/components/Video'
import { updatePlayTime, type Webcast } from '@/services/live/webcasts'
import { useDispatch, useSelector } from '@/store'

const MINUTE = 60
/** A longer step between two reports is a jump, and nobody has seen what lies between. */
const STEP = 5

/**
 * Reports a minute of viewing for each 60 seconds really played, wherever in the webcast they lie, and
 * once that she has seen its end.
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
    if (step > 0 && step < STEP) played.current += step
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
