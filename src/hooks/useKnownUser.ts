import { useRef } from 'react'
import { findUser } from '@/services/auth/account'
import { useDispatch } from '@/store'
import { useRecord } from './useRecord'

/**
 * For screens that show something only to a user whom the store knows. Should the login have lapsed
 * before anybody knew her, she is asked to sign in, once: whoever would rather not is left in peace.
 * Answers how far the loading is, for a `Notice` in the place of what nobody knows yet.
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
