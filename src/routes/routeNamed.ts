import type { HomeTabs } from './routes'

/** The first tab has the name of Home itself. */
const TABS: string[] = ['Meeting', 'AIChat', 'Lesson', 'Mine'] satisfies (keyof HomeTabs)[]

/**
 * What `navigate` takes to open a route that the platform's menu or a web page names. They name a tab
 * like any other route, and expect the Home that lies below, not another one.
 *
 *     navigate(...routeNamed('Lesson'))
 */
export function routeNamed(name: string, params?: object): ['Home'] {
  if (TABS.includes(name)) return routeNamed('Home', { screen: name, params })
  // Nobody knows the name before: the type is that of one that needs no parameters.
  return [name, params, ...(name === 'Home' ? [{ pop: true }] : [])] as unknown as ['Home']
}
