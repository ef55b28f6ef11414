import type { ReactNode } from 'react'
import { createShared, useShared } from '@/utils/shared'

/** What lies over the screens: dialogs, sheets, the popup. */
type Panel = {
  /** One panel at a time has a key. */
  key: string
  content: ReactNode
  /** Distances from the edges of the page leave what lies below as bright as it was. */
  place: 'center' | 'bottom' | { top?: number; bottom?: number; left?: number; right?: number }
  /** What the system's back does, and in a browser Escape; without it the panel stays. */
  onBack?: () => void
  /** What a press beside the panel does. */
  onPressOutside?: () => void
  /** For a screen reader. */
  label?: string
}

export type ShownPanel = Panel & { id: number; isClosing: boolean }

/** How long a panel takes to come and to go. What follows upon a panel waits for that. */
export const PANEL_TIME = 200

const shown = createShared<ShownPanel[]>([])
let lastId = 0

export const useShownPanels = () => useShared(shown)

/** Whether the panel with this key is open, or any at all. */
export const isPanelShown = (key?: string) =>
  shown.get().some((panel) => (!key || panel.key === key) && !panel.isClosing)

/** Refuses a second panel under a key that is shown: the first one may be waiting for an answer. */
export function showPanel(panel: Panel): boolean {
  if (isPanelShown(panel.key)) return false
  lastId += 1
  shown.set([...shown.get(), { ...panel, id: lastId, isClosing: false }])
  return true
}

/** Shows a panel in the place of the one that has its key. */
export function replacePanel(panel: Panel) {
  if (showPanel(panel)) return
  const isReplaced = ({ key, isClosing }: ShownPanel) => key === panel.key && !isClosing
  shown.set(shown.get().map((old) => (isReplaced(old) ? { ...old, ...panel } : old)))
}

/** Closes a panel; `followUp` runs once it is gone. Closing it twice is closing it once. */
export function closePanel(key: string, followUp?: () => void) {
  const panel = shown.get().find((one) => one.key === key && !one.isClosing)
  if (!panel) return
  shown.set(shown.get().map((one) => (one === panel ? { ...panel, isClosing: true } : one)))
  setTimeout(() => {
    shown.set(shown.get().filter(({ id }) => id !== panel.id))
    followUp?.()
  }, PANEL_TIME)
}

/** Closes all panels but those that must have an answer. */
export function closePanels() {
  for (const { key, onBack } of shown.get()) if (onBack) closePanel(key)
}
