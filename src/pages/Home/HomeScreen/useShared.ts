import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { useLogin } from '@/hooks/useLogin'
import { useStable } from '@/hooks/useStable'
import { getBanners, getMuneList } from '@/services/home'
import { useDispatch } from '@/store'

/** Loads what the slices keep for Home and other screens: the banners and the menu. */
export function useShared() {
  const dispatch = useDispatch()

  const load = useStable(() => {
    const requests = [dispatch(getBanners()), dispatch(getMuneList())]
    // The page does without these, and shows what it had.
    Promise.all(requests).catch(() => {})
  })
  useFocusEffect(useCallback(() => load(), [load]))
  useLogin({ onSignIn: load, onSignOut: load })
  return load
}
