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

/** The code that most users need next. Visitors also need the login form. */
const NEXT = [loadMeeting, loadLesson, loadMine]
const NEXT_FOR_VISITORS = [...NEXT, () => import('@/components/LoginForm')]

/** In milliseconds. After this time, the first tab has loaded its data, even over a weak network. */
const PRELOAD_DELAY = 3000

/** The look of the app's other headers, without their back button. */
const { headerTitleAlign, headerStyle, headerTitleStyle, headerShadowVisible } = whiteScreenOptions
const headerLook = { headerTitleAlign, headerStyle, headerTitleStyle, headerShadowVisible }

/** A tab is mounted when it is first opened. It stays mounted, and so keeps its lists and scroll positions. */
export default function Home() {
  useFocusEffect(
    useCallback(() => {
      lockPortrait().catch(() => {})
    }, []),
  )
  const isSignedIn = useSelector(({ auth }) => !!auth.token)
  useEffect(() => {
    const timer = setTimeout(() => {
      for (const load of isSignedIn ? NEXT : NEXT_FOR_VISITORS) load().catch(() => {})
    }, PRELOAD_DELAY)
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
