import { useRecord } from '@/hooks/useRecord'
import { getUserInfo } from '@/services/auth'
import { getVipInfo } from '@/services/vip'
import { useDispatch } from '@/store'

const silent = { noLoginPopup: true }

/** Keeps the user and her membership up to date on tabs that are for signed-out users, too. */
export function useUser() {
  const dispatch = useDispatch()
  const load = () => Promise.all([dispatch(getUserInfo(silent)), dispatch(getVipInfo(silent))])
  useRecord('user', load, '个人信息加载失败')
}
