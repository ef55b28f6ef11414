import { type RefObject, useEffect } from 'react'
import type { View } from 'react-native'

const FOCUSABLE =
  ':is(a[href], button, input, select, textarea, [tabindex="0"]):not(:disabled, [tabindex="-1"])'

/** The open panels. Only the last one keeps the focus inside. */
const panels: HTMLElement[] = []

function keepInside(event: KeyboardEvent) {
  const panel = panels.at(-1)
  if (event.key !== 'Tab' || !panel) return
  const places = [...panel.querySelectorAll<HTMLElement>(FOCUSABLE)]
  const place = places.indexOf(document.activeElement as HTMLElement)
  const isLeaving = event.shiftKey ? place <= 0 : place === -1 || place === places.length - 1
  if (!isLeaving) return
  event.preventDefault()
  places.at(event.shiftKey ? -1 : 0)?.focus()
}

/** Keeps the focus inside a view while it is mounted, and then returns it to where it was before. */
export function useFocusTrap(ref: RefObject<View | null>) {
  useEffect(() => {
    const panel = ref.current as unknown as HTMLElement
    const before = document.activeElement as HTMLElement | null
    if (!panel.contains(before)) panel.focus({ preventScroll: true })
    if (!panels.length) document.addEventListener('keydown', keepInside)
    panels.push(panel)
    return () => {
      panels.splice(panels.indexOf(panel), 1)
      if (!panels.length) document.removeEventListener('keydown', keepInside)
      // The user may already be typing somewhere else.
      if (document.activeElement === document.body) before?.focus({ preventScroll: true })
    }
  }, [ref])
}
