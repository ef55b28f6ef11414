/*
 * Holds the state and the steps of a sign-in or a password reset, for the form that `index.tsx`
 * draws. The form calls `check` first and then `send`, which is `signIn` or `reset` depending on
 * the mode. A sign-in gets the digest, asks for consent or biometrics, sends the request, stores
 * the account and reports success. A reset signs nobody in: it leads back to a typing mode with
 * the new password filled in.
 */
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
  /** Runs before a sign-in is sent. A truthy result stops the sign-in. */
  beforeSubmit?: (values: object) => unknown
  onSuccess?: (values: object) => void
}

export function useSignIn({ form, remembered, hasBiometry, beforeSubmit, onSuccess }: Options) {
  const dispatch = useDispatch()
  // Begins with what the device remembered and is replaced after each change in the storage, so a
  // new digest can be used at once.
  const [accounts, setAccounts] = useState(remembered)
  const modes = useLoginModes(accounts.length > 0, hasBiometry)
  const { mode, typingMode, needsCodeAndPassword, choose } = modes
  const [isAgreed, setAgreed] = useState(false)
  const [isRemembering, setRemembering] = useState(true)
  const [refusal, setRefusal] = useState('')
  const [isReset, setReset] = useState(false)
  // A refusal hides the note about the new password.
  const message = refusal
    ? { msg: refusal }
    : { type: 'primary' as const, msg: isReset ? '您的密码已更新，请重新登录' : '' }

  function switchTo(next: typeof mode) {
    // The batch reports both changes to the form's subscribers at once. The phone number stays, as
    // it is useful in each mode.
    form.batch(() => {
      form.change('password', '')
      form.change('smscode', '')
    })
    setRefusal('')
    setReset(false)
    choose(next)
  }

  /** Ignores failures: the user is signed in even if the device can't store the account. */
  const remember = (phone: string, digest: string) =>
    rememberAccount(phone, isRemembering ? digest : undefined).then(setAccounts, () => {})

  const digestFor = (phone?: string) => accounts.find(({ value }) => value === phone)?.password

  function check(values: Credentials): Mistakes {
    if (mode === 'RESET') return checkCredentials(values)
    const { tel, password, smscode } = values
    const needsPassword = needsCodeAndPassword || mode !== 'CODE'
    // An empty password is accepted if the device knows a digest for this number. `CODE` needs a
    // password only if the server wants both.
    return {
      tel: !tel ? '手机号不可为空' : validators.mobile(tel) ? undefined : '请输入正确的手机号！',
      password: needsPassword && !password && !digestFor(tel) ? '密码不可为空' : undefined,
      smscode: mode === 'CODE' && !smscode ? '验证码不可为空' : undefined,
    }
  }

  async function signIn(values: Credentials) {
    const { tel = '', password, smscode } = values
    // A typed password wins over the remembered one.
    const digest = password ? await passwordDigest(password) : digestFor(tel)
    // `beforeSubmit` runs only after the user has confirmed. Either of them can end the sign-in
    // here without an error message, and the form keeps its values.
    if (!(await confirm()) || beforeSubmit?.(values)) return
    const codeWay = needsCodeAndPassword ? { password: digest, loginWay: 3 } : { loginWay: 2 }
    await dispatch(
      mode === 'CODE'
        ? loginOrRegister(tel, { smscode, ...codeWay })
        : loginByPassword(tel, { password: digest, loginWay: 1 }),
    )
    // Reached only if the server has accepted the sign-in, so a wrong password never replaces a
    // remembered one.
    if (mode !== 'CODE' && digest) await remember(tel, digest)
    onSuccess?.(values)
  }

  /** With biometrics, the user isn't asked to accept the terms: she did so at her first sign-in. */
  async function confirm(): Promise<boolean> {
    if (mode === 'FINGER') {
      const answer = await askBiometry()
      // Uses `choose`, not `switchTo`, to keep the chosen phone number and any typed values.
      // Nothing is sent yet: the user presses the button again in the new mode.
      if (answer === 'fallback') choose(typingMode)
      return answer === 'passed'
    }
    const agrees = isAgreed || (await askAgreement())
    // Ticks the box after a yes, so that another attempt doesn't ask again.
    setAgreed(agrees)
    return agrees
  }

  async function reset({ tel = '', password = '', smscode = '' }: Credentials) {
    await dispatch(changePassword(tel, smscode, password))
    await remember(tel, await passwordDigest(password))
    // The code can't be used twice. The new password stays in the form, for the sign-in.
    form.change('smscode', '')
    // `switchTo` would clear the new password here.
    choose(typingMode)
    setReset(true)
  }

  return {
    ...modes,
    accounts,
    switchTo,
    check,
    setRefusal,
    message,
    send: mode === 'RESET' ? reset : signIn,
    isAgreed,
    setAgreed,
    isRemembering,
    setRemembering,
  }
}
