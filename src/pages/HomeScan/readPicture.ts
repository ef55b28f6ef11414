import { Linking } from 'react-native'
import { dialogs } from '@/components/Modal/dialog'
import { toast } from '@/components/Toast/toasts'
import { pickPicture, readCode } from '@/platform/codeScanner'

/** Lets the user choose a picture, and reads the code in it; nothing without one. */
export async function readPicture(): Promise<string | undefined> {
  const picture = await pickPicture().catch(explain)
  if (!picture) return undefined
  const hide = toast.show('正在识别...', { duration: 0 })
  try {
    return await readCode(picture)
  } catch (reason) {
    toast.show(`识别失败，${messageOf(reason)}`)
  } finally {
    hide()
  }
}

function explain(reason: unknown) {
  dialogs.showConfirm({
    title: '错误',
    info: `图片选取失败，请检查您是否拥有相机和存储权限\n错误信息：${messageOf(reason)}`,
    cancelText: '我知道了',
    okText: '前往查看',
    onOk: () => Linking.openSettings(),
  })
}

const messageOf = (reason: unknown) => (reason instanceof Error ? reason.message : String(reason))
