import { getFocusedRouteNameFromRoute } from '@react-navigation/native'
import { useSyncExternalStore } from 'react'
import { rootNavigation } from '@/routes/rootNavigation'

/** Checks the root's route as well, because other features also have a screen "Home". */
export function isOnHomeTab(): boolean {
  const state = rootNavigation.isReady() ? rootNavigation.getRootState() : undefined
  const route = state?.routes[state.index]
  return route?.name === 'Home' && (getFocusedRouteNameFromRoute(route) ?? 'Home') === 'Home'
}

function subscribe(listener: () => void) {
  const stops = [
    rootNavigation.addListener('ready', listener),
    rootNavigation.addListener('state', listener),
  ]
  return () => {
    for (const stop of stops) stop()
  }
}

export const useIsOnHomeTab = () => useSyncExternalStore(subscribe, isOnHomeTab)
