import type { ReactNode } from 'react'
import { createShared, useShared } from '@/utils/shared'

/** Anything that is shown over the screens, such as a dialog, a sheet or a menu. */
type Panel = {
  /** Only one open panel can have a given key. */
  key: string
  content: ReactNode
  /** Distances are measured from the edges of the page. With them, the screens below aren't darkened. */
  place: 'center' | 'bottom' | { top?: number; bottom?: number; left?: number; right?: number }
  /** Called by the system's back button and by Escape. Without it, neither closes the panel. */
  onBack?: () => void
  onPressOutside?: () => void
  /** For a screen reader. */
  label?: string
}

export type ShownPanel = Panel & { id: number; isClosing: boolean }

/** How long a panel takes to open or to close, in milliseconds. */
export const PANEL_TIME = 200

const shown = createShared<ShownPanel[]>([])
let lastId = 0

export const useShownPanels = () => useShared(shown)

/** Without a key: whether any panel is open. */
export const isPanelShown = (key?: string) =>
  shown.get().some((panel) => (!key || panel.key === key) && !panel.isClosing)

/** Returns false if a panel with the same key is open. That one stays: the user may have to answer it. */
export function showPanel(panel: Panel): boolean {
  if (isPanelShown(panel.key)) return false
  lastId += 1
  shown.set([...shown.get(), { ...panel, id: lastId, isClosing: false }])
  return true
}

/** Shows a panel, in place of an open one with the same key. */
export function replacePanel(panel: Panel) {
  if (showPanel(panel)) return
  const isReplaced = ({ key, isClosing }: ShownPanel) => key === panel.key && !isClosing
  shown.set(shown.get().map((old) => (isReplaced(old) ? { ...old, ...panel } : old)))
}

/** `followUp` runs once the panel has disappeared. Nothing happens if no panel with this key is open. */
export function closePanel(key: string, followUp?: () => void) {
  const panel = shown.get().find((one) => one.key === key && !one.isClosing)
  if (!panel) return
  shown.set(shown.get().map((one) => (one === panel ? { ...panel, isClosing: true } : one)))
  setTimeout(() => {
    shown.set(shown.get().filter(({ id }) => id !== panel.id))
    followUp?.()
  }, PANEL_TIME)
}

/** Closes all panels except those that the user has to answer. */
export function closePanels() {
  for (const { key, onBack } of shown.get()) if (onBack) closePanel(key)
}
