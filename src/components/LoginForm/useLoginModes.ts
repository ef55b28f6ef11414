import { useEffect, useState } from 'react'
import { getLoginType } from '@/services/auth'
import { useDispatch } from '@/store'

/** How she signs in. "RESET": she has forgotten her password and sets a new one first. */
export type LoginMode = 'CODE' | 'PWD' | 'FINGER' | 'RESET'

/** What the server allows, by its answer. "3" wants a code and the password together. */
const WAYS: { readonly [way in string]?: readonly LoginMode[] } = {
  '0': ['PWD', 'CODE', 'FINGER', 'RESET'],
  '1': ['PWD', 'RESET'],
  '2': ['CODE'],
  '3': ['CODE', 'FINGER', 'RESET'],
}

/**
 * The modes open to her: those that the server allows and, for a finger or a face, an account that
 * this device remembers.
 */
export function useLoginModes(hasAccounts: boolean, hasBiometry: boolean) {
  const dispatch = useDispatch()
  const [way, setWay] = useState('0')
  const [chosen, choose] = useState<LoginMode>()

  useEffect(() => {
    // Without an answer every way is tried; the server refuses what it doesn't allow.
    dispatch(getLoginType()).then(
      (answer) => setWay(answer?.loginWay ?? '0'),
      () => {},
    )
  }, [dispatch])

  const allowed = (WAYS[way] ?? WAYS['0'])?.filter((mode) => mode !== 'FINGER' || hasBiometry) ?? []
  const first = (modes: LoginMode[]) => modes.find((mode) => allowed.includes(mode)) ?? 'CODE'
  const usual = first(hasAccounts ? ['FINGER', 'PWD', 'CODE'] : ['CODE', 'PWD'])

  return {
    mode: chosen && allowed.includes(chosen) ? chosen : usual,
    allowed,
    /** Where she types her password. */
    typing: first(['PWD', 'CODE']),
    needsBoth: way === '3',
    choose,
  }
}
