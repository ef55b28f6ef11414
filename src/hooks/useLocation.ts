import { Linking } from 'react-native'
import { asFailure } from '@/api/failure'
import { useDialog } from '@/components/Modal/dialog'
import { askForLocation, getCurrentPosition } from '@/platform/location'
import { findAddress } from '@/services/address'
import {
  type CurrentPosition,
  setCurrentLocation,
  setHasLocationPermission,
  setLocationLoading,
} from '@/services/location'
import { useDispatch } from '@/store'

/** The page may open a dialog at the same time. With the default key, only one of them would be shown. */
const DIALOG_KEY = 'location'

/**
 * Finds the position of the device and its address. `getLocation` stores them in the slice `location`, and
 * resolves with them, or with a text that says why they are unknown.
 */
export function useLocation() {
  const dispatch = useDispatch()
  const { showAlert, showConfirm } = useDialog()

  async function hasPermission(): Promise<boolean> {
    const permission = await askForLocation().catch(() => 'denied')
    dispatch(setHasLocationPermission(permission === 'granted'))
    if (permission === 'blocked') {
      showConfirm({
        key: DIALOG_KEY,
        title: '需要位置权限',
        info: '您已选择不再询问，请到手机设置中手动开启位置权限',
        okText: '去设置',
        onOk: () => Linking.openSettings(),
      })
    }
    return permission === 'granted'
  }

  async function locate(): Promise<CurrentPosition | string> {
    if (!(await hasPermission())) return '定位失败'
    try {
      const position = await getCurrentPosition()
      return await findAddress(position).catch(() => ({ text: '获取地址失败', ...position }))
    } catch (failure) {
      const info = `获取位置信息失败: ${asFailure(failure).msg}`
      showAlert({ key: DIALOG_KEY, title: '错误', info })
      return '定位失败'
    }
  }

  async function getLocation(): Promise<CurrentPosition | string> {
    dispatch(setLocationLoading(true))
    const found = await locate()
    dispatch(setCurrentLocation(found))
    dispatch(setLocationLoading(false))
    return found
  }

  return { getLocation }
}
