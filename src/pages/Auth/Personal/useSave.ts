import type { Credentials } from '@/components/Form/NewPasswordFields'
import { withLabels } from '@/components/Form/schema/profile'
import { config } from '@/config'
import { passwordDigest } from '@/platform/passwordDigest'
import type { UserInfo } from '@/services/auth'
import { bindCellPhone, updateUserInfo } from '@/services/auth/account'
import { login } from '@/services/auth/signIn'
import type { Answers } from '@/services/formRecord'
import { useDispatch } from '@/store'

type Options = {
  /** Whether the account has a phone number. If not, saving binds one first. */
  isBound: boolean
  onBound: () => void
}

export function useSave({ isBound, onBound }: Options) {
  const dispatch = useDispatch()

  async function bind({ tel = '', password = '', smscode = '' }: Credentials) {
    await dispatch(bindCellPhone(tel, smscode, password))
    // If a later request fails, the next attempt must not bind the number again.
    onBound()
    await dispatch(login(tel, { password: await passwordDigest(password), loginWay: 1 }))
  }

  return async (values: Answers) => {
    if (!isBound) await bind(values)

    const record: UserInfo = values
    await dispatch(
      updateUserInfo({
        ...withLabels(record),
        headimgurl: record.headimgurl || config.defaultAvatarUrl,
      }),
    )
  }
}
