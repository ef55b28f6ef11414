import { useCallback, useInsertionEffect, useRef } from 'react'

/** Returns a function that is the same in every render, and calls the `callback` of the latest one. */
export function useStableCallback<Args extends unknown[], Result>(
  callback: (...args: Args) => Result,
) {
  const latest = useRef(callback)
  useInsertionEffect(() => {
    latest.current = callback
  })
  return useCallback((...args: Args) => latest.current(...args), [])
}
