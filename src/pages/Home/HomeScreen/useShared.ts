import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { showFailure } from '@/components/Toast/toasts'
import { useLogin } from '@/hooks/useLogin'
import { useStable } from '@/hooks/useStable'
import { getActiveList } from '@/services/activity'
import { getUserInfo } from '@/services/auth'
import { getBanners, getMuneList } from '@/services/home'
import { getVipInfo } from '@/services/vip'
import { useDispatch } from '@/store'

/** Loads what the slices keep for Home and other screens: the user, the banners, the menu. */
export function useShared() {
  const dispatch = useDispatch()

  const load = useStable(() => {
    const silent = { noLoginPopup: true }
    const user = [dispatch(getUserInfo(silent)), dispatch(getVipInfo(silent))]
    Promise.all(user).catch((failure) => showFailure(failure, '个人信息加载失败'))
    // The page does without these, and shows what it had.
    const extras = [dispatch(getBanners()), dispatch(getMuneList()), dispatch(getActiveList())]
    Promise.all(extras).catch(() => {})
  })
  useFocusEffect(useCallback(() => load(), [load]))
  useLogin({ onSignIn: load, onSignOut: load })
}
