import dayjs from 'dayjs'
import { useEffect, useState } from 'react'
import type { Webcast } from '@/services/live/webcasts'

export type SignIn = { liveId: string; time: number }

const MINUTE = 60_000

/** When a webcast wants its viewer to sign in. `latest` is the sign-in that this device has seen. */
export function dueTime(webcast?: Webcast, latest?: SignIn): number {
  if (webcast?.needSign !== 2) return Number.POSITIVE_INFINITY
  const { id, lastSignTime, signInterval } = webcast
  const last = latest?.liveId === id ? latest.time : lastSignTime && dayjs(lastSignTime).valueOf()
  if (!last) return 0
  // Without an interval, once is enough.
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
