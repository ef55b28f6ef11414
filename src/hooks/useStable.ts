import { useCallback, useInsertionEffect, useRef } from 'react'

/** A function that stays the same for effects and always does what the latest one does. */
export function useStable<Args extends unknown[], Result>(latest: (...args: Args) => Result) {
  const current = useRef(latest)
  useInsertionEffect(() => {
    current.current = latest
  })
  return useCallback((...args: Args) => current.current(...args), [])
}
