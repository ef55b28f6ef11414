import { NavigationBar } from 'expo-navigation-bar'

export const setNavigationBarHidden = (isHidden: boolean) => NavigationBar.setHidden(isHidden)

/** The bar has no colour of its own: the screen shows through, and the buttons have to stand out. */
export const setNavigationBarButtons = (color: 'light' | 'dark') => NavigationBar.setStyle(color)
