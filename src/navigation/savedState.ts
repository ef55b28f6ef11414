import type { InitialState, NavigationState } from '@react-navigation/native'

/** The apps always start with Home. Only a web page can be reloaded while the user is working. */
export const restoreNavigation = async (): Promise<InitialState | undefined> => undefined
export const saveNavigation = (_state: NavigationState | undefined) => {}
