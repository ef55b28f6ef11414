import { Linking } from 'react-native'
import { dialogs } from '@/components/Modal/dialog'
import { config } from '@/config'
import type { RoomAccess } from '@/platform/audioRoom'
import { askForMicrophone, hasMicrophone } from '@/platform/microphone'
import { getTrtcAuth } from '@/services/plus/orders'
import { store } from '@/store'

/**
 * Asks for permission to use the microphone. If the system no longer asks the user, a dialog offers to open the
 * app's settings.
 */
export async function requestMicPermission(): Promise<boolean> {
  if (await askForMicrophone().catch(() => true)) return hasMicrophone()
  dialogs.showAlert({
    title: '提示',
    info: '需要麦克风权限来录制音频',
    okText: '去设置',
    onOk: () => Linking.openSettings(),
  })
  return false
}

/** Returns the credentials for the audio room in which the visit of an order is recorded. */
export async function getRoomAccess(orderId: string): Promise<RoomAccess> {
  const strRoomId = `${config.trtc.roomIdPrefix}${orderId}`
  const access = await store.dispatch(getTrtcAuth(orderId, strRoomId))
  const { sdkAppId, userId, userSig, privateMapKey, businessInfo } = access
  if (Number(sdkAppId) && userId && userSig) {
    const identity = { sdkAppId: Number(sdkAppId), userId, userSig }
    return { ...identity, privateMapKey, businessInfo, strRoomId }
  }
  throw { msg: 'TRTC 鉴权参数不完整，请检查后端返回' }
}
