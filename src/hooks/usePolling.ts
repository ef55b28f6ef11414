import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { type Repetition, repeat } from '@/utils/repeat'
import { useStableCallback } from './useStableCallback'

/**
 * Calls `load` again and again while `isWanted` and the page is in view. Pass the `recheck` of `useRecord`, which
 * changes nothing on the page before an answer arrives.
 */
export function usePolling(
  isWanted: boolean,
  load: () => Promise<unknown>,
  { firstWithin, longest, maxTimes }: Repetition = {},
) {
  const run = useStableCallback(load)
  useFocusEffect(
    useCallback(
      () => (isWanted ? repeat(run, { firstWithin, longest, maxTimes }) : undefined),
      [isWanted, run, firstWithin, longest, maxTimes],
    ),
  )
}
