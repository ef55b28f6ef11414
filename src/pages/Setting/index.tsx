import { featureNavigator } from '@/components/featureNavigator'
import type { SettingScreens } from '@/routes/routes'

const phone = { title: '手机号' }
const cancel = { title: '注销账户' }

export default featureNavigator<SettingScreens>({
  MainPage: { options: { title: '设置' }, screen: () => import('./MainPage') },
  Security: { options: { title: '账户安全' }, screen: () => import('./Security') },
  ChangePhoneStep1: { options: phone, screen: () => import('./ChangePhone/Step1') },
  ChangePhoneStep2: { options: phone, screen: () => import('./ChangePhone/Step2') },
  ChangePhoneStep3: { options: phone, screen: () => import('./ChangePhone/Step3') },
  Contact: { options: { title: '联系我们' }, screen: () => import('./Contact') },
  About: { options: { title: '关于' }, screen: () => import('./About') },
  CancelAccount: { options: cancel, screen: () => import('./CancelAccount') },
  CancelAccountConfirm: { options: cancel, screen: () => import('./CancelAccount/Confirm') },
})
