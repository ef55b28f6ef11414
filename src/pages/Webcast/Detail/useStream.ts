import { useState } from 'react'
import type { NoticeProps } from '@/components/Notice'
import { isDue, sourceOf } from './gates'
import { useAskAgain } from './useAskAgain'
import { useViewRecords } from './useViewRecords'
import type { OpenedWebcast } from './useWebcast'

/**
 * What there is to play, as long as her page is shown. While a live stream is late, lost or over, the
 * server is asked again: it may know by now what comes next.
 */
export function useStream(
  opened: OpenedWebcast | undefined,
  loading: NoticeProps,
  isFocused: boolean,
) {
  const webcast = opened?.gate ? undefined : opened?.webcast
  const isLive = webcast?.streamState === 'playing'
  const minutes = useViewRecords(webcast)
  const [isLost, setLost] = useState(false)
  /** The answer whose live stream has ended. The next one may call it live all the same. */
  const [ended, setEnded] = useState<OpenedWebcast>()
  const hasEnded = !!opened && ended === opened

  const isAwaited = !!webcast && (isDue(webcast) || (isLive && (isLost || !!ended)))
  useAskAgain(isFocused && isAwaited, loading, { within: 30 })

  return {
    source: isFocused && webcast && !hasEnded ? sourceOf(webcast) : undefined,
    onLoad(duration: number) {
      // It may have been opened again; what has a length is the end that she has seen.
      if (isLive && ended) setEnded(Number.isFinite(duration) ? opened : undefined)
    },
    onProgress: minutes.onProgress,
    onEnd() {
      minutes.onEnd()
      if (isLive) setEnded(opened)
    },
    onLost(isLost: boolean) {
      setLost(isLost)
      if (isLost && ended) setEnded(opened)
    },
  }
}
