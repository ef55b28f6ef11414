import { AccessibilityInfo, Platform } from 'react-native'
import { failureText } from '@/api/failure'
import { createShared, useShared } from '@/utils/shared'

type ToastOptions = {
  /** A notification is drawn as a tip bar, with a button for `onOk`. */
  type?: 'notification'
  /** How long it stays; 0: until it is hidden. */
  duration?: number
  placement?: 'top' | 'bottom'
  okText?: string
  onOk?: () => void
  isShowIcon?: boolean
}

export type ShownToast = ToastOptions & { id: number; text: string; hide: () => void }

const shown = createShared<ShownToast[]>([])
let lastId = 0

export const useShownToasts = () => useShared(shown)

/** Short messages over everything else, which go by themselves. */
export const toast = {
  /** Shows a text, and answers with what hides it early. */
  show(text: string, options: ToastOptions = {}): () => void {
    lastId += 1
    const id = lastId
    const hide = () => shown.set(shown.get().filter((other) => other.id !== id))
    // Said twice, a text is shown once: the new one takes the place of the old.
    const others = shown.get().filter((other) => other.text !== text)
    shown.set([...others, { ...options, id, text, hide }])
    // iOS reads only what has the focus; elsewhere `ToastHost` is read as it changes.
    if (Platform.OS === 'ios') {
      AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true })
    }
    const { duration = 2000 } = options
    if (duration) setTimeout(hide, duration)
    return hide
  },

  hideAll: () => shown.set([]),
}

/**
 * Tells the user that something failed: in the server's words, else in the screen's own. A lapsed
 * login says nothing here, since the login prompt is its message. `tell` takes over from the toast.
 */
export function showFailure(
  failure: unknown,
  fallback: string,
  tell: (text: string) => void = toast.show,
) {
  const text = failureText(failure, fallback)
  if (text) tell(text)
}
