import { writeClipboard } from '@/platform/clipboard'
import { toast } from './Toast/toasts'

/** Puts a text on the clipboard, and says so. */
export const copyText = (text: string, success = '已复制') =>
  writeClipboard(text).then(
    () => toast.show(success),
    () => toast.show('复制失败'),
  )
