import { NavigationBar } from 'expo-navigation-bar'

export const setNavigationBarHidden = (isHidden: boolean) => NavigationBar.setHidden(isHidden)

/** The bar is transparent, so its buttons need a colour that is visible over the screen. */
export const setNavigationBarButtons = (color: 'light' | 'dark') => NavigationBar.setStyle(color)
