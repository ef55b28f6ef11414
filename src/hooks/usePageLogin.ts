import type { RequestConfig } from '@/api/client'
import { useNavigation } from './useNavigation'

/**
 * For a request without which the page is useless: visitors have to sign in, or leave the page. Once the
 * user has left it, a late response doesn't open the login prompt.
 */
export function usePageLogin(): RequestConfig {
  const { isFocused } = useNavigation()
  return { loginPopup: { needLogin: true }, noLoginPopup: () => !isFocused() }
}
