/*
 * Checks for the microphone permission before a recording. `mayRecord` resolves to true only if
 * the permission was there already, and `isAskingPermission` is true while a request is open.
 */
import { useState } from 'react'
import { Linking } from 'react-native'
import { useDialog } from '@/components/Modal/dialog'
import { askForMicrophone, hasMicrophone } from '@/platform/microphone'

export function useMicrophone() {
  const { showConfirm } = useDialog()
  const [isAskingPermission, setAsking] = useState(false)

  /** Resolves to false after asking for the permission, too: the user then presses the button again. */
  async function mayRecord(): Promise<boolean> {
    if (await hasMicrophone()) return true
    setAsking(true)
    // A failed request counts as one that can be repeated, so only a definite false leads to the
    // settings.
    const canBeAsked = await askForMicrophone().catch(() => true)
    setAsking(false)
    if (!canBeAsked) {
      showConfirm({
        type: 'warn',
        title: '提示',
        info: '您未获得麦克风权限，请先去设置',
        okText: '去设置',
        onOk: () => Linking.openSettings(),
      })
    }
    return false
  }

  return { isAskingPermission, mayRecord }
}
