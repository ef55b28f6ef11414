import { useRef } from 'react'
import type { Failure } from '@/api/failure'
import { useNavigation } from './useNavigation'

/**
 * For requests that need a complete profile: where the server misses something, she fills it in. She
 * is led there once; whoever comes back without it is left in peace.
 *
 *     dispatch(getVipInfo()).catch(complete)
 */
export function useCompletion() {
  const { isFocused, navigate } = useNavigation()
  const hasAsked = useRef(false)

  return function complete(failure: Failure): never {
    if (failure.code === 90 && isFocused() && !hasAsked.current) {
      hasAsked.current = true
      navigate('Auth', { screen: 'Personal', params: { isEmpty: true, back: true } })
    }
    throw failure
  }
}
