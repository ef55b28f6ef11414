import type { HomeTabs } from './routes'

/** The tabs of Home, without the first one, which has the same name as Home itself. */
const TABS: string[] = ['Meeting', 'AIChat', 'Lesson', 'Mine'] satisfies (keyof HomeTabs)[]

/**
 * Returns the arguments with which `navigate` opens a route or a tab of Home by its name. The names come from
 * the server's menu and from web pages. If Home is open below the current page, the user returns to it.
 *
 *     navigate(...routeNamed('Lesson'))
 */
export function routeNamed(name: string, params?: object): ['Home'] {
  if (TABS.includes(name)) return routeNamed('Home', { screen: name, params })
  // The name is known only at run time, so this has the type of a route that needs no parameters.
  return [name, params, ...(name === 'Home' ? [{ pop: true }] : [])] as unknown as ['Home']
}
