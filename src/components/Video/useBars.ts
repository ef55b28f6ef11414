import { useEffect, useState } from 'react'

const STAY = 5000

/** The control bars come up when something happens, and go by themselves. */
export function useBars() {
  const [shownAt, setShownAt] = useState(0)

  useEffect(() => {
    if (!shownAt) return
    const timer = setTimeout(() => setShownAt(0), STAY)
    return () => clearTimeout(timer)
  }, [shownAt])

  return { isUp: shownAt > 0, show: () => setShownAt(Date.now()), hide: () => setShownAt(0) }
}
