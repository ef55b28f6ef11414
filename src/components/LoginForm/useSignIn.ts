import type { FormApi } from 'final-form'
import { useState } from 'react'
import { askBiometry } from '@/platform/biometry'
import { passwordDigest } from '@/platform/passwordDigest'
import { changePassword } from '@/services/auth/account'
import { loginByPassword, loginOrRegister } from '@/services/auth/signIn'
import { useDispatch } from '@/store'
import { validators } from '@/utils/validators'
import type { Mistakes } from '../Form/Form'
import { type Credentials, checkCredentials } from '../Form/NewPasswordFields'
import { askAgreement } from './agreement'
import { type RememberedAccount, rememberAccount } from './rememberedAccounts'
import { useLoginModes } from './useLoginModes'

type Options = {
  form: FormApi<Credentials>
  /** What the device remembered when the form opened. */
  remembered: RememberedAccount[]
  hasBiometry: boolean
  /** A true answer stops a sign-in that is about to be sent. */
  beforeSubmit?: (values: object) => unknown
  onSuccess?: (values: object) => void
}

/** Everything that the sign-in form knows and does. */
export function useSignIn({ form, remembered, hasBiometry, beforeSubmit, onSuccess }: Options) {
  const dispatch = useDispatch()
  const [accounts, setAccounts] = useState(remembered)
  const modes = useLoginModes(accounts.length > 0, hasBiometry)
  const { mode, typing, needsBoth, choose } = modes
  const [isAgreed, setAgreed] = useState(false)
  const [isRemembering, setRemembering] = useState(true)
  const [refusal, tell] = useState('')
  const [isReset, setReset] = useState(false)
  const message = refusal
    ? { msg: refusal }
    : { type: 'primary' as const, msg: isReset ? '您的密码已更新，请重新登录' : '' }

  function switchTo(next: typeof mode) {
    form.batch(() => {
      form.change('password', '')
      form.change('smscode', '')
    })
    tell('')
    setReset(false)
    choose(next)
  }

  /** A device that cannot remember is no reason to call a sign-in failed. */
  const remember = (phone: string, digest: string) =>
    rememberAccount(phone, isRemembering ? digest : undefined).then(setAccounts, () => {})

  const digestFor = (phone?: string) => accounts.find(({ value }) => value === phone)?.password

  function check(values: Credentials): Mistakes {
    if (mode === 'RESET') return checkCredentials(values)
    const { tel, password, smscode } = values
    const needsPassword = needsBoth || mode !== 'CODE'
    return {
      tel: !tel ? '手机号不可为空' : validators.mobile(tel) ? undefined : '请输入正确的手机号！',
      password: needsPassword && !password && !digestFor(tel) ? '密码不可为空' : undefined,
      smscode: mode === 'CODE' && !smscode ? '验证码不可为空' : undefined,
    }
  }

  async function signIn(values: Credentials) {
    const { tel = '', password, smscode } = values
    const digest = password ? await passwordDigest(password) : digestFor(tel)
    if (!(await confirm()) || beforeSubmit?.(values)) return
    const codeWay = needsBoth ? { password: digest, loginWay: 3 } : { loginWay: 2 }
    await dispatch(
      mode === 'CODE'
        ? loginOrRegister(tel, { smscode, ...codeWay })
        : loginByPassword(tel, { password: digest, loginWay: 1 }),
    )
    if (mode !== 'CODE' && digest) await remember(tel, digest)
    onSuccess?.(values)
  }

  /** Her finger stands for the agreement that she gave when she first signed in. */
  async function confirm(): Promise<boolean> {
    if (mode === 'FINGER') {
      const answer = await askBiometry()
      if (answer === 'fallback') choose(typing)
      return answer === 'passed'
    }
    const agrees = isAgreed || (await askAgreement())
    setAgreed(agrees)
    return agrees
  }

  async function reset({ tel = '', password = '', smscode = '' }: Credentials) {
    await dispatch(changePassword(tel, smscode, password))
    await remember(tel, await passwordDigest(password))
    // The code has served; the new password stays for the sign-in.
    form.change('smscode', '')
    choose(typing)
    setReset(true)
  }

  return {
    ...modes,
    accounts,
    switchTo,
    check,
    tell,
    message,
    send: mode === 'RESET' ? reset : signIn,
    isAgreed,
    setAgreed,
    isRemembering,
    setRemembering,
  }
}
