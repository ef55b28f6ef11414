import { updateAccount } from '@/components/LoginForm/rememberedAccounts'
import type { ScreenProps, SettingScreens } from '@/routes/routes'
import { changePhone, getChangePhoneCode } from '@/services/auth/account'
import { useDispatch, useSelector } from '@/store'
import { CodePage } from '../CodePage'

/** Asks for the code, which proves that the new number belongs to the user. */
export function ChangePhoneStep3({ route }: ScreenProps<SettingScreens, 'ChangePhoneStep3'>) {
  // The address of the page may lack the parameter.
  const cellPhone = route.params?.cellPhone ?? ''
  const dispatch = useDispatch()
  const oldPhone = useSelector(({ auth }) => auth.userInfo.cellPhone ?? '')

  async function change(smscode: string) {
    await dispatch(changePhone({ tel: cellPhone, smscode }))
    await updateAccount(oldPhone, { value: cellPhone, label: cellPhone }).catch(() => {})
  }
  return (
    <CodePage
      cellPhone={cellPhone}
      onSend={change}
      onResend={() => dispatch(getChangePhoneCode(cellPhone))}
      success="手机号修改成功，请退出后重新登录"
      failure="手机号变更失败"
    />
  )
}
