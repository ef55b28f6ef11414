import { useCallback, useSyncExternalStore } from 'react'
import { useStableCallback } from './useStableCallback'

const SECOND = 1000

const secondsUntil = (moment: number) => Math.max(0, Math.ceil((moment - Date.now()) / SECOND)) || 0

/**
 * The whole seconds until a moment, and 0 once it has passed. Call this in the component that shows them,
 * because it re-renders every second.
 *
 * `onEnd` is called once when the moment has come, but not if that was before the page opened. If it
 * sends a request, thousands of users may do so at the same moment. `spread` delays each call by a random
 * time, up to that number of seconds:
 *
 *     const left = useTimeLeft(startOf(meeting), reload, 30)
 */
export function useTimeLeft(moment = 0, onEnd?: () => void, spread = 0): number {
  const end = useStableCallback(() => onEnd?.())

  const follow = useCallback(
    (render: () => void) => {
      let timer: ReturnType<typeof setTimeout>
      function wait() {
        const rest = moment - Date.now()
        timer =
          rest > 0
            ? setTimeout(tick, rest % SECOND || SECOND)
            : setTimeout(end, Math.random() * spread * SECOND)
      }
      function tick() {
        render()
        wait()
      }
      // The moment may have passed while the page was being rendered.
      if (moment > Date.now() - SECOND) wait()
      return () => clearTimeout(timer)
    },
    [moment, spread, end],
  )
  return useSyncExternalStore(follow, () => secondsUntil(moment))
}
