import { useEffect, useRef, useState } from 'react'
import { useSelector } from '@/store'
import { eventBus } from '@/utils/eventBus'
import { useStableCallback } from './useStableCallback'

type Reactions = {
  /** A user has signed in, perhaps in a prompt over this screen. What she has typed here must stay. */
  onSignIn?: () => void
  /** The user has signed out. The screen must drop her data. */
  onSignOut: () => void
}

/** Reacts to sign-ins and sign-outs. Returns the last token, which stays the same when the user signs out. */
export function useLoginChanges(reactions: Reactions): string {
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
