import { isUnanswered } from '@/api/failure'
import { showFailure } from '@/components/Toast/toasts'
import { useRecord } from '@/hooks/useRecord'
import { getUserInfo } from '@/services/auth/account'
import { getVipInfo } from '@/services/vip'
import { useDispatch } from '@/store'

/**
 * Loads the user's profile and membership each time the tab is shown. If the profile is incomplete, a toast
 * shows the server's message. By default, an expired login opens no login popup: visitors may use the tab.
 */
export function useUser(cfg = { noLoginPopup: true }) {
  const dispatch = useDispatch()
  const fail = explain('个人信息加载失败')
  useRecord('user', () => dispatch(getUserInfo(cfg)).catch(fail), undefined, { asksOnce: true })
  useRecord('vip', () => dispatch(getVipInfo(cfg)).catch(fail))
}

/** Shows why the server has refused a request. The lists of the tab already show that the network has failed. */
export const explain =
  (failureText: string) =>
  (reason: unknown): never => {
    if (!isUnanswered(reason)) showFailure(reason, failureText)
    throw reason
  }
