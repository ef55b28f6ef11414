import { createShared } from '@/utils/shared'

/** The handlers of what lies over the page, such as dialogs. Only the last one is called. */
export const backHandlers = createShared<(() => void)[]>([])

/** In a browser, Escape and the browser's back take the place of a phone's back. */
export function onBackPress(handler: () => void): () => void {
  const { get, set } = backHandlers
  const entry = () => handler()
  set([...get(), entry])
  return () => set(get().filter((other) => other !== entry))
}

function onKeyDown(event: KeyboardEvent) {
  const handler = backHandlers.get().at(-1)
  // While the user is composing a Chinese word, Escape belongs to the input method.
  if (event.key !== 'Escape' || event.isComposing || !handler) return
  event.stopPropagation()
  handler()
}
document.addEventListener('keydown', onKeyDown, true)
