import { useRef } from 'react'
import { findUser } from '@/services/auth/account'
import { useDispatch } from '@/store'
import { useRecord } from './useRecord'

/**
 * Loads the user's record into the store, for screens that need it. If the login has expired, the login
 * prompt opens only once, because the user may not want to sign in. Returns the state of the request, for a
 * `Notice`.
 */
export function useKnownUser() {
  const dispatch = useDispatch()
  const hasAsked = useRef(false)

  const { isLoading, failure, reload } = useRecord(
    'user',
    () => {
      const cfg = { noLoginPopup: hasAsked.current }
      hasAsked.current = true
      return dispatch(findUser(cfg))
    },
    '个人信息加载失败',
  )
  return { isLoading, failure, reload }
}
