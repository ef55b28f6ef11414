import { type NavigationProp, useNavigation as useNavigator } from '@react-navigation/native'
import type { RootScreens, RouteParams } from '@/routes/routes'

type Navigation = NavigationProp<ReactNavigation.RootParamList>

function rootOf(navigation: Navigation): Navigation {
  const parent = navigation.getParent<Navigation>()
  return parent ? rootOf(parent) : navigation
}

/**
 * The navigation of this screen. `navigate` opens the routes of the root, even if a nearer navigator has
 * a screen with the same name, such as the tab "Home". `goBack` opens Home if there is no page to go back
 * to.
 *
 * Both do nothing once the user has left the screen, because a late response may call them. The
 * `navigation` prop of a screen works the same way. Code that opens something else after a response, such
 * as a dialog that leads to a page, must check `isFocused()` first.
 *
 * Use the library's own hook only in a screen that changes its header or its parameters.
 */
export function useNavigation() {
  const navigation = useNavigator<Navigation>()

  // With the library's own types, the error for a missing parameter lists the names of all routes.
  function navigate<Route extends keyof RootScreens>(
    name: Route,
    ...more: [...RouteParams<Route>, options?: { pop: boolean }]
  ) {
    if (!navigation.isFocused()) return
    const to = [name, ...more] as unknown as Parameters<Navigation['navigate']>
    rootOf(navigation).navigate(...to)
  }

  function goBack() {
    if (!navigation.isFocused()) return
    if (navigation.canGoBack()) navigation.goBack()
    // Replaces the page. If it stayed below Home, its sheets would stay open, and back would return to it.
    else rootOf(navigation).reset({ index: 0, routes: [{ name: 'Home' }] })
  }
  return { ...navigation, navigate, goBack }
}
