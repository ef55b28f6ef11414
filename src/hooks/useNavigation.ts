import { type NavigationProp, useNavigation as useNavigator } from '@react-navigation/native'
import type { RootScreens, RouteParams } from '@/routes/routes'

type Navigation = NavigationProp<ReactNavigation.RootParamList>

/** The one that knows the routes of the root. */
function topOf(navigation: Navigation): Navigation {
  const parent = navigation.getParent<Navigation>()
  return parent ? topOf(parent) : navigation
}

/**
 * The navigation of this screen. Its `navigate` opens the routes of the root, also where a screen
 * nearby has the same name, as the tab "Home" has. Its `goBack` opens Home where nothing lies behind.
 * Both do nothing once the screen has been left: an answer may come after that. Nor does the navigation
 * that a screen is handed. What else would lead on then, such as a dialog with a way on, asks
 * `isFocused()` first.
 *
 * The library's own hook is for a screen that changes its header or its parameters.
 */
export function useNavigation() {
  const navigation = useNavigator<Navigation>()

  // Typed anew: the library's own types answer a forgotten parameter with the names of all routes.
  function navigate<Route extends keyof RootScreens>(
    name: Route,
    ...more: [...RouteParams<Route>, options?: { pop: boolean }]
  ) {
    if (!navigation.isFocused()) return
    const to = [name, ...more] as unknown as Parameters<Navigation['navigate']>
    topOf(navigation).navigate(...to)
  }

  function goBack() {
    if (!navigation.isFocused()) return
    if (navigation.canGoBack()) navigation.goBack()
    // In its place: a page that stayed below would keep its sheets open, and come back with the next press.
    else topOf(navigation).reset({ index: 0, routes: [{ name: 'Home' }] })
  }
  return { ...navigation, navigate, goBack }
}
