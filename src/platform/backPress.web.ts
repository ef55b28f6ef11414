const handlers: (() => void)[] = []

function hear(event: KeyboardEvent) {
  // In the middle of a Chinese word, Escape belongs to the input method.
  if (event.key !== 'Escape' || event.isComposing) return
  event.stopPropagation()
  handlers.at(-1)?.()
}

/** A browser has no back key; Escape stands in for it. */
export function onBackPress(handler: () => void): () => void {
  if (!handlers.length) document.addEventListener('keydown', hear, true)
  handlers.push(handler)
  return () => {
    handlers.splice(handlers.lastIndexOf(handler), 1)
    if (!handlers.length) document.removeEventListener('keydown', hear, true)
  }
}

export const isBackHeard = () => handlers.length > 0
