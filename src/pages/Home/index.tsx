import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect } from 'react'
import { whiteScreenOptions } from '@/components/Header/screenOptions'
import { lazyScreen } from '@/components/lazyScreen'
import { isWeapp } from '@/platform/browser'
import { lockPortrait } from '@/platform/orientation'
import type { HomeTabs } from '@/routes/routes'
import { useSelector } from '@/store'
import HomeScreen from './HomeScreen'
import { TabBar } from './TabBar'

const Tab = createBottomTabNavigator<HomeTabs>()

const loadMeeting = () => import('./Meeting')
const loadLesson = () => import('./Lesson')
const loadMine = () => import('./Mine')
const Meeting = lazyScreen(loadMeeting)
const AIChat = lazyScreen(() => import('./AIChat'))
const Lesson = lazyScreen(loadLesson)
const Mine = lazyScreen(loadMine)

/** What is pressed next, mostly; signed out, that asks for a login. */
const NEXT = [loadMeeting, loadLesson, loadMine]
const NEXT_SIGNED_OUT = [...NEXT, () => import('@/components/LoginForm')]

/** By then the first tab has what it needs, also over a weak network. */
const QUIET = 3000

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
  const isSignedIn = useSelector(({ auth }) => !!auth.token)
  useEffect(() => {
    const timer = setTimeout(() => {
      for (const load of isSignedIn ? NEXT : NEXT_SIGNED_OUT) load().catch(() => {})
    }, QUIET)
    return () => clearTimeout(timer)
  }, [isSignedIn])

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
