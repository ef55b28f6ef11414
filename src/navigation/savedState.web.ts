import type { InitialState, NavigationState } from '@react-navigation/native'
import { tabEntry } from '@/platform/storage'
import { leadsTo, linking } from '@/routes/paths'

const savedState = tabEntry<InitialState>('NAVIGATION_STATE')
const TOO_LONG = 2000

/**
 * Returns the pages to start with: after a reload the open ones, otherwise the one that the address names. If
 * the user has opened another address in this tab, the saved pages are dropped.
 */
export async function restoreNavigation(): Promise<InitialState> {
  const { location } = window
  try {
    const state = await savedState.get()
    if (state && leadsTo(location, state)) return state
    await savedState.delete()
  } catch {
    // Without a saved state, the address is enough.
  }
  const opened = linking.getStateFromPath(location.pathname + location.search, linking.config)
  return opened ?? { routes: [{ name: 'Home' }] }
}

export function saveNavigation(state: NavigationState | undefined) {
  const saved = state && restorablePart(state)
  if (saved) savedState.save(saved)
}

/**
 * Leaves out the screens that can't be opened again from their parameters: callbacks don't survive a
 * reload, large records would be out of date, and a `token` is only meant for the page whose
 * address contains it.
 */
function restorablePart(state: InitialState): InitialState | undefined {
  const routes = state.routes.flatMap((route) => {
    if (!route.state) return isRestorable(route.params) ? route : []
    const inner = restorablePart(route.state)
    // The feature's parameters name the screen that it was opened with, and would open that one again.
    return inner ? { ...route, params: undefined, state: inner } : []
  })
  const isWhole = routes.length === state.routes.length
  if (isWhole) return { routes, index: state.index, history: state.history }
  return routes.length ? { routes, index: routes.length - 1 } : undefined
}

function isRestorable(params: object = {}): boolean {
  let isTemporary = false
  const text = JSON.stringify(params, (name, value) => {
    isTemporary ||= typeof value === 'function' || name === 'token'
    return value
  })
  return !isTemporary && text.length < TOO_LONG
}
