/*
 * Defines the navigator of the sign-in screens, each imported on demand, with headers that depend
 * on route parameters.
 */
import { featureNavigator } from '@/components/featureNavigator'
import type { AuthScreens } from '@/routes/routes'

export default featureNavigator<AuthScreens>({
  Login: { options: { title: '登录', headerShown: false }, screen: () => import('./Login') },
  Forget: {
    options: ({ route }) => ({ title: route.params?.reset ? '重置密码' : '忘记密码' }),
    screen: () => import('./Forget'),
  },
  Personal: {
    // With `isEmpty`, a `headerLeft` that renders nothing replaces the back button.
    options: ({ route }) => ({
      title: '完善个人信息',
      ...(route.params?.isEmpty && { headerLeft: () => null }),
    }),
    screen: () => import('./Personal'),
  },
})
