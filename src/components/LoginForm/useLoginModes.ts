import { useEffect, useState } from 'react'
import { getLoginType } from '@/services/auth/signIn'
import { useDispatch } from '@/store'

/** How the user signs in. "RESET": she has forgotten her password, and sets a new one first. */
export type LoginMode = 'CODE' | 'PWD' | 'FINGER' | 'RESET'

const ALL: readonly LoginMode[] = ['PWD', 'CODE', 'FINGER', 'RESET']
const CODE_AND_PASSWORD = '3'

/** The modes that the server allows, by the `loginWay` that it returns. Any other value allows all. */
const ALLOWED: { readonly [loginWay in string]?: readonly LoginMode[] } = {
  '1': ['PWD', 'RESET'],
  '2': ['CODE'],
  [CODE_AND_PASSWORD]: ['CODE', 'FINGER', 'RESET'],
}

export function useLoginModes(hasAccounts: boolean, hasBiometry: boolean) {
  const dispatch = useDispatch()
  const [loginWay, setLoginWay] = useState('')
  const [chosen, choose] = useState<LoginMode>()

  useEffect(() => {
    // If this request fails, all modes are offered: the server refuses those that it doesn't allow.
    dispatch(getLoginType()).then(
      (answer) => setLoginWay(String(answer?.loginWay ?? '')),
      () => {},
    )
  }, [dispatch])

  const allowed = (ALLOWED[loginWay] ?? ALL).filter((mode) => mode !== 'FINGER' || hasBiometry)
  const first = (modes: LoginMode[]) => modes.find((mode) => allowed.includes(mode)) ?? 'CODE'
  const defaultMode = first(hasAccounts ? ['FINGER', 'PWD', 'CODE'] : ['CODE', 'PWD'])

  return {
    mode: chosen && allowed.includes(chosen) ? chosen : defaultMode,
    allowed,
    /** The mode for a user who prefers typing to biometrics, or who has just set a new password. */
    typingMode: first(['PWD', 'CODE']),
    needsCodeAndPassword: loginWay === CODE_AND_PASSWORD,
    choose,
  }
}
