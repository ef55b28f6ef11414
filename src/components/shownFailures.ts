import { useEffect } from 'react'
import type { Failure } from '@/api/failure'

const shown = new WeakSet<Failure>()

/** Whether a `Notice` on the page shows this failure. Otherwise `useRecord` shows it in a toast. */
export const isFailureShown = (failure: Failure) => shown.has(failure)

/** Called by components that show a failure, such as `Notice`. */
export function useShownFailure(failure?: Failure) {
  useEffect(() => {
    if (failure) shown.add(failure)
  }, [failure])
}
