import { useEffect, useRef } from 'react'
import { useSelector } from '@/store'
import { eventBus } from '@/utils/eventBus'
import { useStable } from './useStable'

type Reactions = {
  /** Somebody signed in, perhaps over this very screen: what she typed must stay. */
  onSignIn?: () => void
  /** What belonged to the user goes with her. */
  onSignOut: () => void
}

/** Keeps what a screen has loaded in step with who is signed in. */
export function useLogin(reactions: Reactions) {
  const token = useSelector(({ auth }) => auth.token)
  const known = useRef(token)
  const signIn = useStable(() => reactions.onSignIn?.())
  const signOut = useStable(reactions.onSignOut)

  useEffect(() => {
    if (!token || token === known.current) return
    known.current = token
    signIn()
  }, [token, signIn])

  useEffect(() => eventBus.on('@app-logout', signOut), [signOut])
}
