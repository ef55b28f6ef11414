import { useCallback, useSyncExternalStore } from 'react'
import { useStableCallback } from './useStableCallback'

const SECOND = 1000

const secondsUntil = (moment: number) => Math.max(0, Math.ceil((moment - Date.now()) / SECOND)) || 0

/**
 * The whole seconds until a moment, which may become known later or move; 0 once it has passed.
 * Call it in the component that shows them, for it draws again each second.
 *
 * `onEnd` is called once when the moment comes, also where the phone has slept over it, but not for
 * one that was over before the page opened. Where it comes for thousands at once, `spread` lets each
 * of them wait at random, up to so many seconds, before the server hears of it:
 *
 *     const left = useTimeLeft(startOf(meeting), reload, 30)
 */
export function useTimeLeft(moment = 0, onEnd?: () => void, spread = 0): number {
  const end = useStableCallback(() => onEnd?.())

  const follow = useCallback(
    (redraw: () => void) => {
      let timer: ReturnType<typeof setTimeout>
      function wait() {
        const rest = moment - Date.now()
        timer =
          rest > 0
            ? setTimeout(tick, rest % SECOND || SECOND)
            : setTimeout(end, Math.random() * spread * SECOND)
      }
      function tick() {
        redraw()
        wait()
      }
      // A moment may pass while its page is being drawn.
      if (moment > Date.now() - SECOND) wait()
      return () => clearTimeout(timer)
    },
    [moment, spread, end],
  )
  return useSyncExternalStore(follow, () => secondsUntil(moment))
}
