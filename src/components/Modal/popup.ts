import type { ReactNode } from 'react'
import { closePanel, replacePanel } from './panels'

const KEY = 'popup'

let onRemove: (() => void) | undefined

function removeContent() {
  const tell = onRemove
  onRemove = undefined
  tell?.()
}

function hide() {
  removeContent()
  closePanel(KEY)
}

/** One place in the middle of the screen for what must be seen now; the newest content wins. */
export const Popup = {
  /**
   * `whenRemoved` runs however the content goes: hidden, replaced, or sent away by the user. The
   * system's back hides it, if `onBack` says nothing else.
   */
  show(content: ReactNode, whenRemoved?: () => void, onBack = hide) {
    removeContent()
    onRemove = whenRemoved
    replacePanel({ key: KEY, place: 'center', content, onBack })
  },

  hide,
}
