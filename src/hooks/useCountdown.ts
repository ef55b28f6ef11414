import { useEffect, useState } from 'react'

const SECOND = 1000

/**
 * The seconds until something may be done again, and what starts them. They go on while a phone
 * sleeps. `isRunning`: they run from the beginning.
 */
export function useCountdown(seconds: number, isRunning = false) {
  const [end, setEnd] = useState(() => (isRunning ? Date.now() + seconds * SECOND : 0))
  const [left, setLeft] = useState(isRunning ? seconds : 0)

  useEffect(() => {
    if (!end) return
    const timer = setInterval(() => {
      const rest = Math.max(0, Math.round((end - Date.now()) / SECOND))
      setLeft(rest)
      if (!rest) clearInterval(timer)
    }, SECOND)
    return () => clearInterval(timer)
  }, [end])

  function start() {
    setEnd(Date.now() + seconds * SECOND)
    setLeft(seconds)
  }
  return { left, start }
}
