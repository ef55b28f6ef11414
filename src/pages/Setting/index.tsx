import { createStackNavigator } from '@react-navigation/stack'
import { swipeRTL, whiteScreenOptions } from '@/components/Header/screenOptions'
import { useDarkStatusBar } from '@/components/Header/statusBar'
import { useRecord } from '@/hooks/useRecord'
import type { SettingScreens } from '@/navigation/routes'
import { getUserInfo } from '@/services/auth'
import { useDispatch } from '@/store'
import { About } from './About'
import { CancelAccount } from './CancelAccount'
import { CancelAccountConfirm } from './CancelAccount/Confirm'
import { ChangePhoneStep1 } from './ChangePhone/Step1'
import { ChangePhoneStep2 } from './ChangePhone/Step2'
import { ChangePhoneStep3 } from './ChangePhone/Step3'
import { Contact } from './Contact'
import { MainPage } from './MainPage'
import { Security } from './Security'

const Stack = createStackNavigator<SettingScreens>()

/** Her account, and who stands behind the app. */
export default function Setting() {
  const dispatch = useDispatch()
  useDarkStatusBar()
  // The screens read the store, which a reload of the page empties. Visitors may look around, too.
  useRecord('own', () => dispatch(getUserInfo({ noLoginPopup: true })), '账户信息加载失败')

  return (
    <Stack.Navigator screenOptions={{ ...whiteScreenOptions, ...swipeRTL }}>
      <Stack.Screen name="MainPage" component={MainPage} options={{ title: '设置' }} />
      <Stack.Screen name="Security" component={Security} options={{ title: '账户安全' }} />
      <Stack.Group screenOptions={{ title: '手机号' }}>
        <Stack.Screen name="ChangePhoneStep1" component={ChangePhoneStep1} />
        <Stack.Screen name="ChangePhoneStep2" component={ChangePhoneStep2} />
        <Stack.Screen name="ChangePhoneStep3" component={ChangePhoneStep3} />
      </Stack.Group>
      <Stack.Screen name="Contact" component={Contact} options={{ title: '联系我们' }} />
      <Stack.Screen name="About" component={About} options={{ title: '关于' }} />
      <Stack.Group screenOptions={{ title: '注销账户' }}>
        <Stack.Screen name="CancelAccount" component={CancelAccount} />
        <Stack.Screen name="CancelAccountConfirm" component={CancelAccountConfirm} />
      </Stack.Group>
    </Stack.Navigator>
  )
}
