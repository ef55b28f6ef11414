import { useRecord } from '@/hooks/useRecord'
import { getUserInfo } from '@/services/auth/account'
import { getVipInfo } from '@/services/vip'
import { useDispatch } from '@/store'

/** Keeps the user and her membership up to date. Only tabs for signed-in users alone ask for a login. */
export function useUser(cfg = { noLoginPopup: true }) {
  const dispatch = useDispatch()
  const load = () => Promise.all([dispatch(getUserInfo(cfg)), dispatch(getVipInfo(cfg))])
  useRecord('user', load)
}
