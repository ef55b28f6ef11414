import type { NavigationProp, ParamListBase } from '@react-navigation/native'
import { perObject } from '@/utils/perObject'

type Navigation = NavigationProp<ParamListBase>
type Method = (...to: unknown[]) => void

const METHODS = ['navigate', 'goBack', 'push', 'pop', 'popTo', 'popToTop', 'replace', 'reset']

/**
 * The navigation of a screen. Its methods do nothing once the user has left the screen, because a late
 * response may call them. Only `dispatch` still works, for changes to the pages below.
 */
export const whileShown = perObject((navigation: Navigation): Navigation => {
  const all = navigation as unknown as Record<string, Method>

  /** Keeps the chosen tab of the page below. After a reload, only that page's parameters hold it. */
  const popTo: Method = (name, params, ...more) => {
    const page = navigation.getState().routes.findLast((route) => route.name === name)
    const { tab } = (page?.params ?? {}) as { tab?: unknown }
    all.popTo?.(name, tab === undefined ? params : { tab, ...(params as object) }, ...more)
  }

  const methods = Object.entries({ ...all, popTo })
    .filter(([name]) => METHODS.includes(name))
    // They return nothing: a dialog stays open if the callback of its button returns false.
    .map(([name, go]) => [name, (...to: unknown[]) => void (navigation.isFocused() && go(...to))])
  return { ...navigation, ...Object.fromEntries(methods) }
})
