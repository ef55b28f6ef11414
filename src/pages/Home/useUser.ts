import { isUnanswered } from '@/api/failure'
import { useRecord } from '@/hooks/useRecord'
import { getUserInfo } from '@/services/auth/account'
import { getVipInfo } from '@/services/vip'
import { useDispatch } from '@/store'

/**
 * Keeps the user and her membership up to date, and tells her what the server misses in her profile.
 * Only tabs for signed-in users alone ask for a login.
 */
export function useUser(cfg = { noLoginPopup: true }) {
  const dispatch = useDispatch()
  const load = () =>
    Promise.all([dispatch(getUserInfo(cfg)), dispatch(getVipInfo(cfg))]).catch((reason) => {
      // Of a lost network, the lists of the tab tell.
      if (!isUnanswered(reason)) throw reason
    })
  useRecord('user', load, '个人信息加载失败')
}
