import { type ReactNode, useSyncExternalStore } from 'react'

/** What lies over the screens: dialogs, sheets, the popup. */
export type Panel = {
  /** One panel at a time has a key. */
  key: string
  content: ReactNode
  place: 'center' | 'bottom'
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

let shown: ShownPanel[] = []
let lastId = 0
const listeners = new Set<() => void>()

function update(next: ShownPanel[]) {
  shown = next
  for (const listener of listeners) listener()
}

function subscribe(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

export const useShownPanels = () =>
  useSyncExternalStore(
    subscribe,
    () => shown,
    () => shown,
  )

/** Whether the panel with this key is open, or any at all. */
export const isPanelShown = (key?: string) =>
  shown.some((panel) => (!key || panel.key === key) && !panel.isClosing)

/** Refuses a second panel under a key that is shown: the first one may be waiting for an answer. */
export function showPanel(panel: Panel): boolean {
  if (isPanelShown(panel.key)) return false
  lastId += 1
  update([...shown, { ...panel, id: lastId, isClosing: false }])
  return true
}

/** Shows a panel in the place of the one that has its key. */
export function replacePanel(panel: Panel) {
  if (showPanel(panel)) return
  update(shown.map((old) => (old.key === panel.key && !old.isClosing ? { ...old, ...panel } : old)))
}

/** Closes a panel; `followUp` runs once it is gone. Closing it twice is closing it once. */
export function closePanel(key: string, followUp?: () => void) {
  const panel = shown.find((one) => one.key === key && !one.isClosing)
  if (!panel) return
  update(shown.map((one) => (one === panel ? { ...panel, isClosing: true } : one)))
  setTimeout(() => {
    update(shown.filter(({ id }) => id !== panel.id))
    followUp?.()
  }, PANEL_TIME)
}
