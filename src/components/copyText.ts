import { writeClipboard } from '@/platform/clipboard'
import { toast } from './Toast/toasts'

/** Copies a text to the clipboard and shows whether that worked. */
export const copyText = (text: string, success = '已复制') =>
  writeClipboard(text).then(
    () => toast.show(success),
    () => toast.show('复制失败'),
  )
