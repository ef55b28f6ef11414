import {
  createNavigationContainerRef,
  getActionFromState,
  type NavigationAction,
} from '@react-navigation/native'
import { config } from '@/config'
import { linking } from './paths'
import type { RootScreens, RouteParams } from './routes'

/** The navigation of the whole application, for code that belongs to no screen. */
export const rootNavigation = createNavigationContainerRef<RootScreens>()

/** Opens a route of the root. Returns false if there is no navigator yet. */
export function navigateByRoot<Route extends keyof RootScreens>(
  name: Route,
  ...[params]: RouteParams<Route>
): boolean {
  return dispatchByRoot({ type: 'NAVIGATE', payload: { name, params } })
}

export function dispatchByRoot(action: NavigationAction): boolean {
  if (!rootNavigation.isReady()) return false
  // Otherwise a nested navigator could open its own screen of the same name.
  rootNavigation.dispatch({ ...action, target: rootNavigation.getRootState()?.key })
  return true
}

function actionFor(address: string): NavigationAction | undefined {
  const { origin, pathname, search } = new URL(address)
  if (origin !== config.domain) return undefined
  const state = linking.getStateFromPath(pathname + search, linking.config)
  const action = state && getActionFromState(state, linking.config)
  if (action?.type !== 'NAVIGATE' || action.payload.name !== 'DynamicDetail') return action
  // If the article is open below, the user returns to it. It doesn't open a second time on top.
  return { ...action, payload: { ...action.payload, pop: true } }
}

/** Opens the screen that a URL of the platform's site leads to. Returns false if there is none. */
export function openScreen(address: string): boolean {
  const action = actionFor(address)
  return !!action && dispatchByRoot(action)
}

/** Replaces the current screen with the one that a URL leads to. Returns false if there is none. */
export function replaceScreen(address: string): boolean {
  const action = actionFor(address)
  if (!action) return false
  if (rootNavigation.canGoBack()) rootNavigation.goBack()
  else startOver('Home')
  return dispatchByRoot(action)
}

export type Routes = { name: keyof RootScreens; params?: object }[]

/** Closes all pages, and opens these routes with the last one on top. */
export const openRoutes = (routes: Routes) =>
  rootNavigation.resetRoot({ index: routes.length - 1, routes })

export const startOver = (name: 'Home' | 'Auth') => openRoutes([{ name }])

/** Closes all pages, and opens the one that a path of this site leads to. */
export const startOverAt = (path: string) =>
  rootNavigation.resetRoot(linking.getStateFromPath(path, linking.config))

export const getCurrentRouteByRoot = () =>
  rootNavigation.isReady() ? (rootNavigation.getCurrentRoute() ?? null) : null

/** Opens a home-care order, from the bubble that shows its recording. */
export const navigateToPlusOrderDetail = (id: string | undefined) =>
  !!id && navigateByRoot('Plus', { screen: 'OrderDetail', params: { id } })
