import { useEffect, useRef } from 'react'
import { useStable } from '@/hooks/useStable'

const SECOND = 1000
/** How long a live stream may stay away before its viewer is asked to do something about it. */
const PATIENCE = 120 * SECOND

type Stream = {
  /** It should play, and doesn't. */
  isStuck: boolean
  /** Nothing more comes until it is opened again; else it may only be slow. */
  isBroken: boolean
  isOffline: boolean
  source: object
}

/**
 * Brings a live stream back that has broken off. It does so for all its viewers at once: each of them
 * opens it again at a moment of her own, ever more seldom.
 */
export function useComeback(stream: Stream, open: () => void, giveUp: () => void) {
  const { isStuck, isBroken, isOffline, source } = stream
  const tries = useRef(0)
  const reopen = useStable(open)
  const end = useStable(giveUp)

  useEffect(() => {
    if (!isStuck) return
    tries.current = 0
    const timer = setTimeout(end, PATIENCE)
    return () => clearTimeout(timer)
  }, [isStuck, end])

  // biome-ignore lint/correctness/useExhaustiveDependencies: each time it is opened is another try.
  useEffect(() => {
    if (!isStuck || isOffline) return
    const longest = isBroken ? Math.min(4 * 2 ** tries.current, 20) : 15
    const wait = isBroken ? Math.random() * longest : longest * (1 + Math.random())
    const timer = setTimeout(() => {
      tries.current += 1
      reopen()
    }, wait * SECOND)
    return () => clearTimeout(timer)
  }, [isStuck, isBroken, isOffline, source, reopen])
}
