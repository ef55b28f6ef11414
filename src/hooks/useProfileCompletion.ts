import { useRef } from 'react'
import type { Failure } from '@/api/failure'
import { useNavigation } from './useNavigation'

/**
 * For requests that need a complete profile. If the server finds it incomplete, the profile's form opens,
 * but only once: the user may come back without filling it in.
 *
 *     dispatch(getVipInfo()).catch(complete)
 */
export function useProfileCompletion() {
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
