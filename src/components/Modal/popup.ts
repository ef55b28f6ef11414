import type { ReactNode } from 'react'
import { closePanel, replacePanel } from './panels'

const KEY = 'popup'

let onRemove: (() => void) | undefined

function removeContent() {
  const notify = onRemove
  onRemove = undefined
  notify?.()
}

function hide() {
  removeContent()
  closePanel(KEY)
}

/** A panel in the middle of the screen. New content replaces the old. */
export const Popup = {
  /** `whenRemoved` runs when the content is hidden or replaced. `onBack` handles the system's back button. */
  show(content: ReactNode, whenRemoved?: () => void, onBack = hide) {
    removeContent()
    onRemove = whenRemoved
    replacePanel({ key: KEY, place: 'center', content, onBack })
  },

  hide,
}
