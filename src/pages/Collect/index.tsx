import { createStackNavigator } from '@react-navigation/stack'
import { swipeRTL, whiteScreenOptions } from '@/components/Header/screenOptions'
import type { CollectScreens } from '@/navigation/routes'
import { Mine } from './Mine'

const Stack = createStackNavigator<CollectScreens>()

/** What the user has starred. */
export default function Collect() {
  return (
    <Stack.Navigator screenOptions={{ ...whiteScreenOptions, ...swipeRTL }}>
      <Stack.Screen name="Mine" component={Mine} options={{ title: '收藏夹' }} />
    </Stack.Navigator>
  )
}
