import { getFocusedRouteNameFromRoute } from '@react-navigation/native'
import { useSyncExternalStore } from 'react'
import { rootNavigation } from '@/routes/rootNavigation'

/** Whether the user looks at the Home tab. Other features have a screen "Home", too. */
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
