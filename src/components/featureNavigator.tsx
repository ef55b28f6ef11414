import type { ParamListBase, RouteProp } from '@react-navigation/native'
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack'
import type { ComponentType } from 'react'
import type { ScreenProps } from '@/routes/routes'
import { findUser } from '@/services/auth/account'
import { store } from '@/store'
import { withTimeout } from '@/utils/withTimeout'
import { swipeRTL, whiteScreenOptions } from './Header/screenOptions'
import { lazyLayout, lazyScreen, type Needed, NeededRecord } from './lazyScreen'

type Screen<List extends ParamListBase, Name extends keyof List, Props> = {
  /** Added to the options of a white header. */
  options:
    | StackNavigationOptions
    | ((screen: { route: RouteProp<List, Name> }) => StackNavigationOptions)
  /** If set, a link to another record opens a new page on top of this one. */
  getId?: (screen: { params: List[Name] }) => string
  /** Loads the file, which exports the screen under the name of its route. */
  screen: () => Promise<{ [Export in Name]: ComponentType<Props> }>
}

type Screens<List extends ParamListBase> = {
  [Name in keyof List & string]: Screen<List, Name, ScreenProps<List, Name>>
}

/**
 * Creates the navigator of a feature from a table of its screens. The first one is the default. Every
 * visitor loads the table at the start, but the code of a screen only when it is opened.
 *
 * `useNeeded` calls `useRecord` to load a record that all screens of the feature read. The screens open once
 * it has loaded. If the record decides which screens this user may open, `isOpen` returns whether a screen is
 * one of them. A screen that the user may no longer open is replaced by the first one that she may open.
 */
export function featureNavigator<List extends ParamListBase>(
  screens: Screens<List>,
  useNeeded?: () => Needed & { isOpen?: (screen: keyof List) => boolean },
) {
  const Stack = createStackNavigator<ParamListBase>()
  const table = Object.entries(screens as Record<string, Screen<ParamListBase, string, object>>)
  const entries = table.map(([name, { screen, ...props }]) => {
    async function load() {
      const [file] = await Promise.all([screen(), loadUser()])
      return { default: file[name] as ComponentType<object> }
    }
    return <Stack.Screen key={name} name={name} {...props} component={lazyScreen(load)} />
  })

  // biome-ignore lint/correctness/noComponentHookFactories: created once for each feature, at the start.
  function FeatureNavigator() {
    const needed = useNeeded?.()
    return (
      <NeededRecord value={needed}>
        <Stack.Navigator
          screenOptions={{ ...whiteScreenOptions, ...swipeRTL }}
          screenLayout={lazyLayout}
        >
          {entries.filter(({ key }) => needed?.isOpen?.(key as keyof List) ?? true)}
        </Stack.Navigator>
      </NeededRecord>
    )
  }
  FeatureNavigator.load = (opened = table[0]?.[0]) =>
    table.find(([name]) => name === opened)?.[1].screen()
  return FeatureNavigator
}

/**
 * The screens read the user's record from the store, which is empty after a reload. Without a login, or
 * if the request fails, they open all the same.
 */
const loadUser = () => withTimeout(store.dispatch(findUser({ noLoginPopup: true })), {})
