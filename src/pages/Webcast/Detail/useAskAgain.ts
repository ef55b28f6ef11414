import { useEffect, useState } from 'react'

const SECOND = 1000
/** What begins late is missed for no longer than this. */
const LONGEST = 120

type Options = {
  /** The first time it asks at any moment within so many seconds. */
  within: number
  /** How often at most. */
  times?: number
}

/**
 * Loads a record again until what she waits for is there, ever more seldom. Thousands wait for the same
 * thing, so each of them asks at a moment of her own.
 */
export function useAskAgain(
  isWanted: boolean,
  { isLoading, reload }: { isLoading: boolean; reload: () => void },
  { within, times = Number.POSITIVE_INFINITY }: Options,
) {
  const [asked, setAsked] = useState(0)
  if (!isWanted && asked) setAsked(0)

  useEffect(() => {
    if (!isWanted || isLoading || asked >= times) return
    const longest = Math.min(within * 2 ** asked, LONGEST)
    const shortest = asked ? longest / 2 : 0
    const wait = shortest + Math.random() * (longest - shortest)
    const timer = setTimeout(() => {
      setAsked(asked + 1)
      reload()
    }, wait * SECOND)
    return () => clearTimeout(timer)
  }, [isWanted, isLoading, reload, asked, within, times])
}
