import { useState } from 'react'
import { useTimeLeft } from './useTimeLeft'

const after = (seconds: number) => Date.now() + seconds * 1000

/** Counts down from `seconds` when `start` is called, or immediately with `isRunning`. */
export function useCountdown(seconds: number, isRunning = false) {
  const [end, setEnd] = useState(() => (isRunning ? after(seconds) : 0))
  return { left: useTimeLeft(end), start: () => setEnd(after(seconds)) }
}
