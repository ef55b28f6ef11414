import { useEffect } from 'react'
import type { Failure } from '@/api/failure'

const drawn = new WeakSet<Failure>()

/** Whether a page says this failure in the place of what is missing; `useRecord` tells the others. */
export const isDrawn = (failure: Failure) => drawn.has(failure)

/** For what draws a failure, as `Notice` does. */
export function useDrawnFailure(failure?: Failure) {
  useEffect(() => {
    if (failure) drawn.add(failure)
  }, [failure])
}
