import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { eventBus } from '@/utils/eventBus'

/**
 * Calls `load` each time the screen is shown, when one of `names` changes, and when something on the
 * server has changed that the screen may show.
 */
export function useUpToDate(load: () => void, ...names: unknown[]) {
  // React's compiler would remove `names` from the dependencies.
  'use no memo'

  useFocusEffect(
    useCallback(() => {
      load()
      return eventBus.on('@outdated', load)
    }, [load, ...names]),
  )
}
