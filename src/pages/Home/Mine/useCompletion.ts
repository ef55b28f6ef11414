import type { Failure } from '@/api/failure'
import { useNavigation } from '@/hooks/useNavigation'

/**
 * For requests that need a complete profile: where the server misses something, she fills it in.
 *
 *     dispatch(getVipInfo()).catch(complete)
 */
export function useCompletion() {
  const { isFocused, navigate } = useNavigation()

  return function complete(failure: Failure): never {
    if (Number(failure.code) === 90 && isFocused()) {
      navigate('Auth', { screen: 'Personal', params: { isEmpty: true, back: true } })
    }
    throw failure
  }
}
