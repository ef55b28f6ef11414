import { useState } from 'react'
import { usePolling } from '@/hooks/usePolling'
import { isDue, sourceOf } from './gates'
import { useViewRecords } from './useViewRecords'
import type { OpenedWebcast } from './useWebcast'

/** Thousands of viewers may wait for the same stream. */
const SPREAD = { firstWithin: 30, longest: 120 }

/**
 * What the player plays, and its callbacks. While a live stream is late, interrupted or over, the webcast is
 * loaded again and again, because its state and its address may change.
 */
export function useStream(
  opened: OpenedWebcast | undefined,
  recheck: () => Promise<void>,
  isFocused: boolean,
) {
  const webcast = opened?.gate ? undefined : opened?.webcast
  const isLive = webcast?.streamState === 'playing'
  const viewRecords = useViewRecords(webcast)
  const [isLost, setLost] = useState(false)
  /** The webcast as it was loaded before its stream ended. Loaded again, it may still be called live. */
  const [ended, setEnded] = useState<OpenedWebcast>()
  const hasEnded = !!opened && ended === opened

  const isAwaited = !!webcast && (isDue(webcast) || (isLive && (isLost || !!ended)))
  usePolling(isAwaited, recheck, SPREAD)

  return {
    source: isFocused && webcast && !hasEnded ? sourceOf(webcast) : undefined,
    onLoad(duration: number) {
      // The stream was opened again to see whether it goes on. If it has a length, it is still over.
      if (isLive && ended) setEnded(Number.isFinite(duration) ? opened : undefined)
    },
    onProgress: viewRecords.onProgress,
    onEnd() {
      viewRecords.onEnd()
      if (isLive) setEnded(opened)
    },
    onLost(isLost: boolean) {
      setLost(isLost)
      if (isLost && ended) setEnded(opened)
    },
  }
}
