import { isUnanswered } from '@/api/failure'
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
  const load = () =>
    Promise.all([dispatch(getUserInfo(cfg)), dispatch(getVipInfo(cfg))]).catch((reason) => {
      // The lists of the tab already show that the network has failed.
      if (!isUnanswered(reason)) throw reason
    })
  useRecord('user', load, '个人信息加载失败')
}
