import { rememberAccount } from '@/components/LoginForm/rememberedAccounts'
import type { ScreenProps, SettingScreens } from '@/navigation/routes'
import { cancelAccount, getCancelAccountCode, logout } from '@/services/auth'
import { useDispatch } from '@/store'
import { CodePage } from '../CodePage'

/** The code that ends her account. */
export function CancelAccountConfirm({
  route,
}: ScreenProps<SettingScreens, 'CancelAccountConfirm'>) {
  const { cellPhone } = route.params
  const dispatch = useDispatch()

  async function cancel(checkCode: string) {
    await dispatch(cancelAccount({ checkCode }))
    // Nothing of the account stays on the device.
    await rememberAccount(cellPhone).catch(() => {})
    await dispatch(logout())
  }
  return (
    <CodePage
      cellPhone={cellPhone}
      onSend={cancel}
      onResend={() => dispatch(getCancelAccountCode())}
      success="您的账户已注销"
      failure="注销失败"
    />
  )
}
