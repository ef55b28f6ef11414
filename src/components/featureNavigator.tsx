import type { ParamListBase, RouteProp } from '@react-navigation/native'
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack'
import { type ComponentType, useEffect, useState } from 'react'
import type { ScreenProps } from '@/routes/routes'
import { findUser } from '@/services/auth/account'
import { store } from '@/store'
import { eventBus } from '@/utils/eventBus'
import { withTimeout } from '@/utils/withTimeout'
import { swipeRTL, whiteScreenOptions } from './Header/screenOptions'
import { lazyLayout, lazyScreen, type Needed, NeededRecord } from './lazyScreen'

type Screen<List extends ParamListBase, Name extends keyof List, Props> = {
  /** Laid over a white header. */
  options:
    | StackNavigationOptions
    | ((screen: { route: RouteProp<List, Name> }) => StackNavigationOptions)
  /** Where each record has a page of its own, a link to another one leaves this page below it. */
  getId?: (screen: { params: List[Name] }) => string
  /** Loads the file that exports the screen under the name of its route. */
  screen: () => Promise<{ [Export in Name]: ComponentType<Props> }>
}

type Screens<List extends ParamListBase> = {
  [Name in keyof List & string]: Screen<List, Name, ScreenProps<List, Name>>
}

/**
 * The navigator of a feature, from a table of all its screens. The first one is shown when nobody asks
 * for another. The table is part of what every visitor loads; a screen's code comes when it is opened.
 *
 * `useNeeded` loads what else all its screens read, with `useRecord`: a screen opens once that is there,
 * also by its address or after a reload. Where it depends on the record which screens there are, `isOpen`
 * says so: she who stands on another one is led to the first that is open.
 */
export function featureNavigator<List extends ParamListBase>(
  screens: Screens<List>,
  useNeeded?: () => Needed & { isOpen?: (screen: keyof List) => boolean },
) {
  const Stack = createStackNavigator<ParamListBase>()
  const table = Object.entries(screens as Record<string, Screen<ParamListBase, string, object>>)
  const entries = table.map(([name, { screen, ...props }]) => {
    async function load() {
      const [file] = await Promise.all([screen(), findOut()])
      return { default: file[name] as ComponentType<object> }
    }
    return <Stack.Screen key={name} name={name} {...props} component={lazyScreen(load)} />
  })

  // biome-ignore lint/correctness/noComponentHookFactories: made once for each feature, at start.
  function FeatureNavigator() {
    const needed = useNeeded?.()
    const isChangingHands = useChangeOfHands()
    return (
      <NeededRecord value={needed}>
        <Stack.Navigator
          screenOptions={{ ...whiteScreenOptions, ...swipeRTL }}
          screenLayout={({ options, children }) =>
            lazyLayout({ options, children: !isChangingHands && children })
          }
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
 * Whoever signs in over the screens of somebody else finds them as if she had just opened them. They are
 * gone for a moment: a screen that closes empties its header, and would take that of the next one along.
 */
function useChangeOfHands() {
  const [isChanging, setChanging] = useState(false)
  useEffect(() => eventBus.on('@app-next-user', () => setChanging(true)), [])
  useEffect(() => {
    if (isChanging) setChanging(false)
  }, [isChanging])
  return isChanging
}

/**
 * The screens read the user's record, which a reload of the page empties. After a lapse or a failure
 * they open all the same, and visitors look around, too.
 */
const findOut = () => withTimeout(store.dispatch(findUser({ noLoginPopup: true })), {})
