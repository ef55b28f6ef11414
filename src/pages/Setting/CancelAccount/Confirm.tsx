import { rememberAccount } from '@/components/LoginForm/rememberedAccounts'
import type { ScreenProps, SettingScreens } from '@/routes/routes'
import { logout } from '@/services/auth'
import { cancelAccount, getCancelAccountCode } from '@/services/auth/account'
import { useDispatch, useSelector } from '@/store'
import { CodePage } from '../CodePage'

/** Asks for the SMS code that confirms the deletion of the account. */
export function CancelAccountConfirm({
  route,
}: ScreenProps<SettingScreens, 'CancelAccountConfirm'>) {
  const dispatch = useDispatch()
  const phone = useSelector(({ auth }) => auth.userInfo.cellPhone ?? '')

  async function cancel(checkCode: string) {
    await dispatch(cancelAccount({ checkCode }))
    // Without a password, this removes the account from the login form.
    await rememberAccount(phone).catch(() => {})
    await dispatch(logout())
  }
  return (
    <CodePage
      cellPhone={route.params?.cellPhone}
      onSend={cancel}
      onResend={() => dispatch(getCancelAccountCode())}
      success="您的账户已注销"
      failure="注销失败"
    />
  )
}
