import { Linking } from 'react-native'
import { asFailure } from '@/api/failure'
import { dialogs } from './Modal/dialog'

/** Says why no file could be chosen, and offers the phone's settings: usually, a permission is missing. */
export function tellPickFailure(noun: '图片' | '文件', failure: unknown) {
  const reason = failure instanceof Error ? failure.message : asFailure(failure).msg
  dialogs.showConfirm({
    title: '错误',
    info: `${noun}选取失败，请检查您是否拥有相机和存储权限\n错误信息：${reason}`,
    cancelText: '我知道了',
    okText: '前往查看',
    onOk: () => Linking.openSettings(),
  })
}
