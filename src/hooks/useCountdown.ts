import { useState } from 'react'
import { useTimeLeft } from './useTimeLeft'

const after = (seconds: number) => Date.now() + seconds * 1000

/** The seconds until something may be done again, and what starts them. `isRunning`: from the beginning. */
export function useCountdown(seconds: number, isRunning = false) {
  const [end, setEnd] = useState(() => (isRunning ? after(seconds) : 0))
  return { left: useTimeLeft(end), start: () => setEnd(after(seconds)) }
}
