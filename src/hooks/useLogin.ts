import { useEffect, useRef, useState } from 'react'
import { useSelector } from '@/store'
import { eventBus } from '@/utils/eventBus'
import { useStableCallback } from './useStableCallback'

type Reactions = {
  /** Somebody signed in, perhaps over this very screen: what she typed must stay. */
  onSignIn?: () => void
  /** What belonged to the user goes with her. */
  onSignOut: () => void
}

/**
 * Keeps what a screen has loaded in step with who is signed in. The answer is another one after each
 * sign-in, and stays when she signs out.
 */
export function useLogin(reactions: Reactions): string {
  const token = useSelector(({ auth }) => auth.token)
  const [login, setLogin] = useState(token)
  if (token && token !== login) setLogin(token)
  const known = useRef(login)
  const signIn = useStableCallback(() => reactions.onSignIn?.())
  const signOut = useStableCallback(reactions.onSignOut)

  useEffect(() => {
    if (login === known.current) return
    known.current = login
    signIn()
  }, [login, signIn])

  useEffect(() => eventBus.on('@app-logout', signOut), [signOut])

  return login
}
