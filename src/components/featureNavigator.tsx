import type { ParamListBase, RouteProp } from '@react-navigation/native'
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack'
import type { ComponentType } from 'react'
import { useRecord } from '@/hooks/useRecord'
import type { ScreenProps } from '@/navigation/routes'
import { getUserInfo } from '@/services/auth'
import { useDispatch } from '@/store'
import { swipeRTL, whiteScreenOptions } from './Header/screenOptions'
import { useDarkStatusBar } from './Header/statusBar'
import { lazyScreen } from './lazyScreen'

type Screen<List extends ParamListBase, Name extends keyof List, Props> = {
  /** Laid over a white header. */
  options:
    | StackNavigationOptions
    | ((screen: { route: RouteProp<List, Name> }) => StackNavigationOptions)
  /** Loads the file that exports the screen under the name of its route. */
  screen: () => Promise<{ [Export in Name]: ComponentType<Props> }>
}

type Screens<List extends ParamListBase> = {
  [Name in keyof List & string]: Screen<List, Name, ScreenProps<List, Name>>
}

/**
 * The navigator of a feature, from a table of all its screens. The first one is shown when nobody asks
 * for another. The table is part of what every visitor loads; a screen's code comes when it is opened.
 */
export function featureNavigator<List extends ParamListBase>(screens: Screens<List>) {
  const Stack = createStackNavigator<ParamListBase>()
  const table = Object.entries(screens as Record<string, Screen<ParamListBase, string, object>>)
  const entries = table.map(([name, { options, screen }]) => {
    const load = async () => ({ default: (await screen())[name] ?? Empty })
    return <Stack.Screen key={name} name={name} options={options} component={lazyScreen(load)} />
  })

  // biome-ignore lint/correctness/noComponentHookFactories: made once for each feature, at start.
  return function FeatureNavigator() {
    const dispatch = useDispatch()
    useDarkStatusBar()
    // The screens read the store, which a reload of the page empties. Visitors may look around, too.
    useRecord('own', () => dispatch(getUserInfo({ noLoginPopup: true })))

    return (
      <Stack.Navigator screenOptions={{ ...whiteScreenOptions, ...swipeRTL }}>
        {entries}
      </Stack.Navigator>
    )
  }
}

const Empty = () => null

/** Stands for a screen that is still to be built: an empty page under its title. */
export const toCome = async () => ({}) as never
