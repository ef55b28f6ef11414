import dayjs from 'dayjs'
import { useEffect, useState } from 'react'
import type { Webcast } from '@/services/live/webcasts'

export type CheckIn = { liveId: string; time: number }

const MINUTE = 60_000

/** When the viewer has to check in next. `latest` is her last check-in since the player was opened. */
export function dueTime(webcast?: Webcast, latest?: CheckIn): number {
  // 2: the viewers of this webcast have to check in.
  if (webcast?.needSign !== 2) return Number.POSITIVE_INFINITY
  const { id, lastSignTime, signInterval } = webcast
  const last = latest?.liveId === id ? latest.time : lastSignTime && dayjs(lastSignTime).valueOf()
  if (!last) return 0
  // Without an interval, the viewer only checks in once.
  return last + (signInterval || Number.POSITIVE_INFINITY) * MINUTE
}

export function useSecondsUntil(time: number): number {
  const [seconds, setSeconds] = useState(Number.POSITIVE_INFINITY)
  useEffect(() => {
    const tick = () => setSeconds(Math.ceil((time - Date.now()) / 1000))
    tick()
    const timer = setInterval(tick, 100)
    return () => clearInterval(timer)
  }, [time])
  return seconds
}
