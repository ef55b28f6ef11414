import type { NavigationProp, ParamListBase } from '@react-navigation/native'
import { beside } from '@/utils/beside'

type Navigation = NavigationProp<ParamListBase>
type Way = (...to: unknown[]) => void

const WAYS = ['navigate', 'goBack', 'push', 'pop', 'popTo', 'popToTop', 'replace', 'reset']

/**
 * The navigation of a screen, which leads nowhere once she has left it: an answer may come after that.
 * What is meant for the pages below is dispatched.
 */
export const whileShown = beside((navigation: Navigation): Navigation => {
  const ways = Object.entries(navigation as unknown as Record<string, Way>)
    .filter(([name]) => WAYS.includes(name))
    // They answer with nothing: where the button of a dialog gives `false`, it stays open.
    .map(([name, go]) => [name, (...to: unknown[]) => void (navigation.isFocused() && go(...to))])
  return { ...navigation, ...Object.fromEntries(ways) }
})
