import { tellPickFailure } from '@/components/pickFailure'
import { toast } from '@/components/Toast/toasts'
import { pickPicture, readCode } from '@/platform/codeScanner'

/** Lets the user choose a picture, and resolves to the text of the code in it. */
export async function readPicture(): Promise<string | undefined> {
  const picture = await pickPicture().catch((failure) => tellPickFailure('图片', failure))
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

const messageOf = (reason: unknown) => (reason instanceof Error ? reason.message : String(reason))
