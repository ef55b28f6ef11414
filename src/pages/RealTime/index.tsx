import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { CoupeTabs } from '@/components/Tabs'
import type { MessageTabs } from '@/routes/routes'
import { Dynamic } from './Dynamic'
import { Message } from './Message'
import { Swipe } from './Swipe'

const Tab = createBottomTabNavigator<MessageTabs>()

/** The message centre: messages to the user, and news of the platform. */
export default function RealTime() {
  return (
    <Tab.Navigator
      screenOptions={{ headerShown: false, tabBarPosition: 'top', animation: 'shift' }}
      tabBar={(props) => <TabBar {...props} />}
      layout={(props) => <Swipe {...props} />}
    >
      <Tab.Screen name="Message" component={Message} options={{ title: '站内信' }} />
      <Tab.Screen name="Dynamic" component={Dynamic} options={{ title: '动态' }} />
    </Tab.Navigator>
  )
}

function TabBar({ state, descriptors, navigation }: BottomTabBarProps) {
  const tabs = state.routes.map(({ key, name }) => ({
    value: name,
    label: descriptors[key]?.options.title ?? name,
  }))
  return (
    <CoupeTabs
      tabs={tabs}
      currentTab={state.routes[state.index]?.name}
      changeTab={(name) => navigation.navigate(name)}
    />
  )
}
