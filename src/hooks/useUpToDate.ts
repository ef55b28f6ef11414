import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { eventBus } from '@/utils/eventBus'

/**
 * Calls `load` when the screen is shown, each time it comes back, when something changed that it may
 * show, and when one of `names` is another one.
 */
export function useUpToDate(load: () => void, ...names: unknown[]) {
  // The compiler would drop the names from what makes the effect run again.
  'use no memo'

  useFocusEffect(
    useCallback(() => {
      load()
      return eventBus.on('@outdated', load)
    }, [load, ...names]),
  )
}
