import type { InitialState, NavigationState } from '@react-navigation/native'
import { Storage } from '@/platform/storage'
import { leadsTo, linking } from '@/routes/paths'

const KEY = 'NAVIGATION_STATE'
const TOO_LONG = 2000

/**
 * The pages that the app begins with: after a reload those that were open, else the one that the address
 * names. An address that was typed or shared wins over what the tab showed before.
 */
export async function restoreNavigation(): Promise<InitialState> {
  const { location } = window
  try {
    const state = await Storage.get<NavigationState>(KEY)
    if (state && leadsTo(location, state)) return state
    // Nor does it come back with a later address.
    await Storage.delete(KEY)
  } catch {
    // The page is shown in any case.
  }
  const opened = linking.getStateFromPath(location.pathname + location.search, linking.config)
  return opened ?? { routes: [{ name: 'Home' }] }
}

export function saveNavigation(state: NavigationState | undefined) {
  const kept = state && keep(state)
  if (kept) Storage.save(KEY, kept)
}

/**
 * Callbacks don't survive a reload, records would be out of date, and a login in an address is for
 * that address alone: such screens stay out.
 */
function keep(state: InitialState): InitialState | undefined {
  const routes = state.routes.flatMap((route) => {
    if (!route.state) return isPlain(route.params) ? route : []
    const inner = keep(route.state)
    // The parameters still name the screen that was opened first, and would open it again.
    return inner ? { ...route, params: undefined, state: inner } : []
  })
  const isWhole = routes.length === state.routes.length
  if (isWhole) return { routes, index: state.index, history: state.history }
  return routes.length ? { routes, index: routes.length - 1 } : undefined
}

function isPlain(params: object = {}): boolean {
  let isBound = false
  const text = JSON.stringify(params, (name, value) => {
    isBound ||= typeof value === 'function' || name === 'token'
    return value
  })
  return !isBound && text.length < TOO_LONG
}
