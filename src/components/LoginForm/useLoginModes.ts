import { useEffect, useState } from 'react'
import { getLoginType } from '@/services/auth/signIn'
import { useDispatch } from '@/store'

/** How she signs in. "RESET": she has forgotten her password and sets a new one first. */
export type LoginMode = 'CODE' | 'PWD' | 'FINGER' | 'RESET'

const ALL: readonly LoginMode[] = ['PWD', 'CODE', 'FINGER', 'RESET']
const BOTH = '3'

/** What is left of them where the server has its wishes, by its answer. */
const LIMITS: { readonly [way in string]?: readonly LoginMode[] } = {
  '1': ['PWD', 'RESET'],
  '2': ['CODE'],
  [BOTH]: ['CODE', 'FINGER', 'RESET'],
}

/**
 * The modes open to her: those that the server allows and, for a finger or a face, an account that
 * this device remembers.
 */
export function useLoginModes(hasAccounts: boolean, hasBiometry: boolean) {
  const dispatch = useDispatch()
  const [way, setWay] = useState('')
  const [chosen, choose] = useState<LoginMode>()

  useEffect(() => {
    // Without an answer every way is tried; the server refuses what it doesn't allow.
    dispatch(getLoginType()).then(
      (answer) => setWay(String(answer?.loginWay ?? '')),
      () => {},
    )
  }, [dispatch])

  const allowed = (LIMITS[way] ?? ALL).filter((mode) => mode !== 'FINGER' || hasBiometry)
  const first = (modes: LoginMode[]) => modes.find((mode) => allowed.includes(mode)) ?? 'CODE'
  const usual = first(hasAccounts ? ['FINGER', 'PWD', 'CODE'] : ['CODE', 'PWD'])

  return {
    mode: chosen && allowed.includes(chosen) ? chosen : usual,
    allowed,
    /** Where she types her password. */
    typing: first(['PWD', 'CODE']),
    /** A code and the password together. */
    needsBoth: way === BOTH,
    choose,
  }
}
