import { useEffect, useState } from 'react'

const HIDE_AFTER = 5000

/** The control bars disappear by themselves some time after the last `show`. */
export function useBars() {
  const [shownAt, setShownAt] = useState(0)

  useEffect(() => {
    if (!shownAt) return
    const timer = setTimeout(() => setShownAt(0), HIDE_AFTER)
    return () => clearTimeout(timer)
  }, [shownAt])

  return { isShown: shownAt > 0, show: () => setShownAt(Date.now()), hide: () => setShownAt(0) }
}
