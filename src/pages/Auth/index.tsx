import { createStackNavigator } from '@react-navigation/stack'
import { swipeRTL, whiteScreenOptions } from '@/components/Header/screenOptions'
import { useDarkStatusBar } from '@/components/Header/statusBar'
import type { AuthScreens } from '@/navigation/routes'
import { Forget } from './Forget'
import { Login } from './Login'
import { Personal } from './Personal'

const Stack = createStackNavigator<AuthScreens>()

/** Who she is: her way in, and what the platform knows of her. */
export default function Auth() {
  useDarkStatusBar()
  return (
    <Stack.Navigator screenOptions={{ ...whiteScreenOptions, ...swipeRTL }}>
      <Stack.Screen
        name="Login"
        component={Login}
        options={{ title: '登录', headerShown: false }}
      />
      <Stack.Screen
        name="Forget"
        component={Forget}
        options={({ route }) => ({ title: route.params?.reset ? '重置密码' : '忘记密码' })}
      />
      <Stack.Screen
        name="Personal"
        component={Personal}
        options={({ route }) => ({
          title: '完善个人信息',
          ...(route.params?.isEmpty && { headerLeft: () => null }),
        })}
      />
    </Stack.Navigator>
  )
}
