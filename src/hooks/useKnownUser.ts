import { useRef } from 'react'
import { findUser } from '@/services/auth/account'
import { useDispatch, useSelector } from '@/store'
import { useRecord } from './useRecord'

/**
 * Loads the user's record into the store, for screens that need it. If the login has expired, the login
 * prompt opens only once, because the user may not want to sign in.
 *
 * Until `isKnown`, the record in the store is empty, and the page must not conclude anything from it, such as that
 * she has no hospital. The rest is the state of the request, for a `Notice`:
 *
 *     const { isKnown, ...loading } = useKnownUser()
 *     if (!isKnown) return <Notice {...loading} />
 *
 * A visitor is known: her record stays empty.
 */
export function useKnownUser() {
  const dispatch = useDispatch()
  const isKnown = useSelector(({ auth }) => !auth.token || auth.isUserKnown)
  const hasAsked = useRef(false)

  const { isLoading, failure, reload } = useRecord(
    `${isKnown}`,
    () => {
      const cfg = { noLoginPopup: hasAsked.current }
      hasAsked.current = true
      return dispatch(findUser(cfg))
    },
    '个人信息加载失败',
    { asksOnce: true },
  )
  return { isKnown, isLoading, failure, reload }
}
