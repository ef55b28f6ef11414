import type { RequestConfig } from '@/api/client'
import { useNavigation } from './useNavigation'

/**
 * For a request that the page is of no use without: whoever isn't signed in does so, or leaves the page.
 * Once she has left, an answer that comes late asks her for nothing.
 */
export function usePageLogin(): RequestConfig {
  const { isFocused } = useNavigation()
  return { loginPopup: { needLogin: true }, noLoginPopup: () => !isFocused() }
}
