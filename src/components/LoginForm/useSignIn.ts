import type { FormApi } from 'final-form'
import { useState } from 'react'
import { useSubmit } from '@/hooks/useSubmit'
import { askBiometry } from '@/platform/biometry'
import { passwordDigest } from '@/platform/passwordDigest'
import { changePassword, loginByPassword, loginOrRegister } from '@/services/auth'
import { useDispatch } from '@/store'
import { validators } from '@/utils/validators'
import { type Credentials, findPasswordMistake } from '../Form/NewPasswordFields'
import { askAgreement } from './agreement'
import { type RememberedAccount, rememberAccount } from './rememberedAccounts'
import { useLoginModes } from './useLoginModes'

type Message = { msg: string; type?: 'primary' }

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
  const [message, setMessage] = useState<Message>({ msg: '' })

  function switchTo(next: typeof mode) {
    form.batch(() => {
      form.change('password', '')
      form.change('smscode', '')
    })
    setMessage({ msg: '' })
    choose(next)
  }

  /** A device that cannot remember is no reason to call a sign-in failed. */
  const remember = (phone: string, digest: string) =>
    rememberAccount(phone, isRemembering ? digest : undefined).then(setAccounts, () => {})

  async function signIn(values: Credentials) {
    const { tel = '', password, smscode } = values
    const known = accounts.find(({ value }) => value === tel)?.password
    const digest = password ? await passwordDigest(password) : known

    const mistake = findMistake(values, digest, known)
    if (mistake) throw { msg: mistake }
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

  /** `known` is the digest that the device remembers for this phone. */
  function findMistake({ tel, smscode }: Credentials, digest?: string, known?: string) {
    if (!tel) return '手机号不可为空'
    if (!validators.mobile(tel)) return '请输入正确的手机号！'
    if (!digest && (needsBoth || mode !== 'CODE')) return '密码不可为空'
    if (mode === 'FINGER' && digest !== known) return '密码有误'
    return mode === 'CODE' && !smscode ? '验证码不可为空' : undefined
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

  async function reset(values: Credentials) {
    const mistake = findPasswordMistake(values)
    if (mistake) throw { msg: mistake }
    const { tel = '', password = '', smscode = '' } = values
    await dispatch(changePassword(tel, smscode, password))
    await remember(tel, await passwordDigest(password))
    // The code has served; the new password stays for the sign-in.
    form.change('smscode', '')
    choose(typing)
  }

  const { submit: send, isBusy } = useSubmit(
    () => (mode === 'RESET' ? reset : signIn)(form.getState().values),
    mode === 'RESET' ? '密码重置失败' : '登录失败',
    (msg) => setMessage({ msg }),
  )

  async function submit() {
    const isDone = await send()
    if (isDone && mode === 'RESET') {
      setMessage({ type: 'primary', msg: '您的密码已更新，请重新登录' })
    }
  }

  return {
    ...modes,
    ...{ accounts, switchTo, submit, isBusy, message },
    ...{ isAgreed, setAgreed, isRemembering, setRemembering },
  }
}
