import { useEffect } from 'react'
import { type Repetition, repeat } from '@/utils/repeat'
import { useHasLeft } from './useHasLeft'
import { useStableCallback } from './useStableCallback'

/**
 * Calls `load` again and again while `isWanted` and the page is in view. Pass the `recheck` of `useRecord`, which
 * changes nothing on the page before an answer arrives. A panel belongs to no page, and is always in view.
 */
export function usePolling(
  isWanted: boolean,
  load: () => Promise<unknown>,
  { firstWithin, longest, maxTimes }: Repetition = {},
) {
  const hasLeft = useHasLeft()
  const run = useStableCallback(async () => {
    if (!hasLeft()) await load()
  })
  useEffect(() => {
    if (isWanted) return repeat(run, { firstWithin, longest, maxTimes })
  }, [isWanted, run, firstWithin, longest, maxTimes])
}
