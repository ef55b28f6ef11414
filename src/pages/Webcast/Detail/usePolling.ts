import { useEffect, useState } from 'react'

const SECOND = 1000
/** The longest time between two requests, in seconds. */
const LONGEST = 120

type Options = {
  /** The first request is sent at a random moment within this time, in seconds. */
  firstWithin: number
  /** The highest number of requests. */
  maxRequests?: number
}

/**
 * Loads a record again and again while `isWanted`, and waits longer each time. The waiting times are random,
 * because thousands of viewers may wait at once.
 */
export function usePolling(
  isWanted: boolean,
  { isLoading, reload }: { isLoading: boolean; reload: () => void },
  { firstWithin, maxRequests = Number.POSITIVE_INFINITY }: Options,
) {
  const [requests, setRequests] = useState(0)
  if (!isWanted && requests) setRequests(0)

  useEffect(() => {
    if (!isWanted || isLoading || requests >= maxRequests) return
    const longest = Math.min(firstWithin * 2 ** requests, LONGEST)
    const shortest = requests ? longest / 2 : 0
    const wait = shortest + Math.random() * (longest - shortest)
    const timer = setTimeout(() => {
      setRequests(requests + 1)
      reload()
    }, wait * SECOND)
    return () => clearTimeout(timer)
  }, [isWanted, isLoading, reload, requests, firstWithin, maxRequests])
}
