import type { NavigationProp, ParamListBase } from '@react-navigation/native'
import { perObject } from '@/utils/perObject'

type Navigation = NavigationProp<ParamListBase>
type Way = (...to: unknown[]) => void

const WAYS = ['navigate', 'goBack', 'push', 'pop', 'popTo', 'popToTop', 'replace', 'reset']

/**
 * The navigation of a screen, which leads nowhere once she has left it: an answer may come after that.
 * What is meant for the pages below is dispatched.
 */
export const whileShown = perObject((navigation: Navigation): Navigation => {
  const all = navigation as unknown as Record<string, Way>

  /** After a reload, a page below has no record and draws no tabs: only its parameters know the chosen one. */
  const popTo: Way = (name, params, ...more) => {
    const page = navigation.getState().routes.findLast((route) => route.name === name)
    const { tab } = (page?.params ?? {}) as { tab?: unknown }
    all.popTo?.(name, tab === undefined ? params : { tab, ...(params as object) }, ...more)
  }

  const ways = Object.entries({ ...all, popTo })
    .filter(([name]) => WAYS.includes(name))
    // They answer with nothing: where the button of a dialog gives `false`, it stays open.
    .map(([name, go]) => [name, (...to: unknown[]) => void (navigation.isFocused() && go(...to))])
  return { ...navigation, ...Object.fromEntries(ways) }
})
