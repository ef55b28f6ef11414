import { AccessibilityInfo, Platform } from 'react-native'
import { failureText } from '@/api/failure'
import { createShared, useShared } from '@/utils/shared'

type ToastOptions = {
  /** A notification is shown as a bar, with a button for `onOk`. */
  type?: 'notification'
  /** In milliseconds. With 0, the toast stays until it is hidden. */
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

/** Short messages over everything else, which disappear by themselves. */
export const toast = {
  /** Returns a function that hides the toast early. */
  show(text: string, options: ToastOptions = {}): () => void {
    lastId += 1
    const id = lastId
    const hide = () => shown.set(shown.get().filter((other) => other.id !== id))
    // A toast replaces an earlier one with the same text.
    const others = shown.get().filter((other) => other.text !== text)
    shown.set([...others, { ...options, id, text, hide }])
    // iOS has no live regions. Elsewhere, `ToastHost` is one, and is read aloud when it changes.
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
 * Shows the server's message about a failure, or `fallback` if there is none. An expired login shows
 * nothing here: the login prompt appears instead.
 */
export function showFailure(
  failure: unknown,
  fallback: string,
  show: (text: string) => void = toast.show,
) {
  const text = failureText(failure, fallback)
  if (text) show(text)
}
