import { useEffect, useRef } from 'react'
import { useStableCallback } from '@/hooks/useStableCallback'

const SECOND = 1000
const MINUTE = 60 * SECOND
/** How long a live stream may stay away before its viewer is asked to do something about it. */
const PATIENCE = 2 * MINUTE

type Stream = {
  isPlaying: boolean
  /** It should play, and doesn't. */
  isStuck: boolean
  /** Nothing more comes until it is opened again; else it may only be slow. */
  isBroken: boolean
  /** It was given up, and there was nothing to open. */
  isMissing: boolean
  isOffline: boolean
  source: object
}

type Options = {
  open: () => void
  giveUp: () => void
  /** Opening it again doesn't help, or has helped after all. */
  onLost: (isLost: boolean) => void
}

/**
 * Brings a live stream back that has broken off. It does so for all its viewers at once: each of them
 * opens it again at a moment of her own, ever more seldom.
 */
export function useComeback(stream: Stream, options: Options) {
  const { isPlaying, isStuck, isBroken, isMissing, isOffline, source } = stream
  const tries = useRef(0)
  /** How often it came back and broke off within a minute: a stream that is over ends anew each time. */
  const relapses = useRef(0)
  const open = useStableCallback(options.open)
  const giveUp = useStableCallback(options.giveUp)
  const tell = useStableCallback(options.onLost)

  useEffect(() => {
    if (!isPlaying) return
    const timer = setTimeout(() => {
      relapses.current = 0
      tell(false)
    }, MINUTE)
    return () => clearTimeout(timer)
  }, [isPlaying, tell])

  useEffect(() => {
    if (!isStuck) return
    const timer = setTimeout(() => {
      tries.current = 0
      relapses.current = 0
      giveUp()
    }, PATIENCE)
    return () => {
      clearTimeout(timer)
      if (tries.current) relapses.current += 1
      tries.current = 0
    }
  }, [isStuck, giveUp])

  // biome-ignore lint/correctness/useExhaustiveDependencies: each time it is opened is another try.
  useEffect(() => {
    if (!isStuck || isOffline) return
    const longest = (isBroken ? Math.min(4 * 2 ** tries.current, 20) : 15) * 3 ** relapses.current
    const wait = isBroken ? Math.random() * longest : longest * (1 + Math.random())
    const timer = setTimeout(() => {
      // What breaks off for a moment is there at the next try; what says nothing more may be over.
      if (!isBroken || tries.current || relapses.current) tell(true)
      tries.current += 1
      open()
    }, wait * SECOND)
    return () => clearTimeout(timer)
  }, [isStuck, isBroken, isOffline, source, open, tell])

  useEffect(() => {
    if (!isMissing || isOffline) return
    const timer = setTimeout(open, MINUTE * (1 + Math.random()))
    return () => clearTimeout(timer)
  }, [isMissing, isOffline, open])
}
