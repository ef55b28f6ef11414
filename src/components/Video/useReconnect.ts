import { useEffect, useRef } from 'react'
import { useStableCallback } from '@/hooks/useStableCallback'

const SECOND = 1000
const MINUTE = 60 * SECOND
/** After this time without a picture, the player gives up and shows the button "重试". */
const TIMEOUT = 2 * MINUTE

type Stream = {
  isPlaying: boolean
  /** The stream should play, but doesn't. */
  isStuck: boolean
  /** The connection is lost. Otherwise, a stuck stream may only be slow. */
  isBroken: boolean
  /** The player has given up, and its last attempt found no stream. */
  isMissing: boolean
  isOffline: boolean
  source: object
}

type Options = {
  open: () => void
  giveUp: () => void
  /** Called with `true` if opening the stream again hasn't helped, and `false` after a minute of playing. */
  onLost: (isLost: boolean) => void
}

/**
 * Opens an interrupted live stream again. The delays grow and are random: an interruption affects all
 * viewers, whose devices must not send their requests at the same time.
 */
export function useReconnect(stream: Stream, options: Options) {
  const { isPlaying, isStuck, isBroken, isMissing, isOffline, source } = stream
  const attempts = useRef(0)
  /**
   * How often the stream came back for less than a minute. A stream that is over may play its last seconds
   * each time it is opened.
   */
  const shortReturns = useRef(0)
  const open = useStableCallback(options.open)
  const giveUp = useStableCallback(options.giveUp)
  const reportLost = useStableCallback(options.onLost)

  useEffect(() => {
    if (!isPlaying) return
    const timer = setTimeout(() => {
      shortReturns.current = 0
      reportLost(false)
    }, MINUTE)
    return () => clearTimeout(timer)
  }, [isPlaying, reportLost])

  useEffect(() => {
    if (!isStuck) return
    const timer = setTimeout(() => {
      attempts.current = 0
      shortReturns.current = 0
      giveUp()
    }, TIMEOUT)
    return () => {
      clearTimeout(timer)
      if (attempts.current) shortReturns.current += 1
      attempts.current = 0
    }
  }, [isStuck, giveUp])

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new `source` is a new attempt.
  useEffect(() => {
    if (!isStuck || isOffline) return
    const longest =
      (isBroken ? Math.min(4 * 2 ** attempts.current, 20) : 15) * 3 ** shortReturns.current
    const wait = isBroken ? Math.random() * longest : longest * (1 + Math.random())
    const timer = setTimeout(() => {
      // The stream may be over if the first attempt hasn't helped, or if it is connected but sends nothing.
      if (!isBroken || attempts.current || shortReturns.current) reportLost(true)
      attempts.current += 1
      open()
    }, wait * SECOND)
    return () => clearTimeout(timer)
  }, [isStuck, isBroken, isOffline, source, open, reportLost])

  useEffect(() => {
    if (!isMissing || isOffline) return
    const timer = setTimeout(open, MINUTE * (1 + Math.random()))
    return () => clearTimeout(timer)
  }, [isMissing, isOffline, open])
}
