import { useState } from 'react'
import type { NoticeProps } from '@/components/Notice'
import { isDue, sourceOf } from './gates'
import { useAskAgain } from './useAskAgain'
import { useViewRecords } from './useViewRecords'
import type { OpenedWebcast } from './useWebcast'

/** What there is to play, as long as her page is shown. While a stream is late, the server is asked again. */
export function useStream(
  opened: OpenedWebcast | undefined,
  loading: NoticeProps,
  isFocused: boolean,
) {
  const webcast = opened?.gate ? undefined : opened?.webcast
  const minutes = useViewRecords(webcast)
  /** The answer whose live stream has ended: the server may know by now what comes next. */
  const [ended, setEnded] = useState<OpenedWebcast>()
  const hasEnded = !!opened && ended === opened

  const isAwaited = !!webcast && (hasEnded || isDue(webcast))
  useAskAgain(isFocused && isAwaited, loading, { within: 30 })

  function end() {
    minutes.onEnd()
    if (webcast?.streamState === 'playing') setEnded(opened)
  }
  return {
    source: isFocused && webcast && !hasEnded ? sourceOf(webcast) : undefined,
    onProgress: minutes.onProgress,
    onEnd: end,
  }
}
