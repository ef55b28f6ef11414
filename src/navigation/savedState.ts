import type { InitialState, NavigationState } from '@react-navigation/native'

/** The apps begin anew at every start; only a web page is reloaded in the middle. */
export const restoreNavigation = async (): Promise<InitialState | undefined> => undefined
export const saveNavigation = (_state: NavigationState | undefined) => {}
