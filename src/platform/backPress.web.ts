import { createShared } from '@/utils/shared'

/** Of what lies over the page, such as dialogs. Only the last one hears of a press. */
export const backHandlers = createShared<(() => void)[]>([])

/** A browser has no back key: Escape and the browser's back stand in for it. */
export function onBackPress(handler: () => void): () => void {
  const { get, set } = backHandlers
  const own = () => handler()
  set([...get(), own])
  return () => set(get().filter((other) => other !== own))
}

function hearEscape(event: KeyboardEvent) {
  const handler = backHandlers.get().at(-1)
  // In the middle of a Chinese word, Escape belongs to the input method.
  if (event.key !== 'Escape' || event.isComposing || !handler) return
  event.stopPropagation()
  handler()
}
document.addEventListener('keydown', hearEscape, true)
