import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { whiteScreenOptions } from '@/components/Header/screenOptions'
import { lazyScreen } from '@/components/lazyScreen'
import type { HomeTabs } from '@/navigation/routes'
import { isWeapp } from '@/platform/browser'
import { lockPortrait } from '@/platform/orientation'
import HomeScreen from './HomeScreen'
import { TabBar } from './TabBar'

const Tab = createBottomTabNavigator<HomeTabs>()

const Meeting = lazyScreen(() => import('./Meeting'))
const AIChat = lazyScreen(() => import('./AIChat'))
const Lesson = lazyScreen(() => import('./Lesson'))
const Mine = lazyScreen(() => import('./Mine'))

/** Like the headers of the stacks, without their way back. */
const { headerTitleAlign, headerStyle, headerTitleStyle, headerShadowVisible } = whiteScreenOptions
const headerLook = { headerTitleAlign, headerStyle, headerTitleStyle, headerShadowVisible }

/** The five tabs. Each is made when it is first opened, and then keeps its lists and its place. */
export default function Home() {
  useFocusEffect(
    useCallback(() => {
      lockPortrait().catch(() => {})
    }, []),
  )
  return (
    <Tab.Navigator
      backBehavior="history"
      tabBar={(props) => <TabBar {...props} />}
      screenOptions={{ headerShown: false, ...headerLook }}
    >
      <Tab.Screen name="Home" component={HomeScreen} options={{ title: '首页' }} />
      <Tab.Screen name="Meeting" component={Meeting} options={{ title: '会议' }} />
      {!isWeapp() && (
        <Tab.Screen
          name="AIChat"
          component={AIChat}
          options={{ title: 'Tovi', headerShown: true }}
        />
      )}
      <Tab.Screen name="Lesson" component={Lesson} options={{ title: '课程' }} />
      <Tab.Screen name="Mine" component={Mine} options={{ title: '我的' }} />
    </Tab.Navigator>
  )
}
