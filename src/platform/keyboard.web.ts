/**
 * Browsers have no event for the keyboard, but some make the page much lower while it is open. In the others,
 * the keyboard covers the bottom of the page, and `onChange` is never called with true.
 */
export function onKeyboard(onChange: (isUp: boolean) => void): () => void {
  const height = () => document.documentElement.clientHeight
  let fullHeight = height()
  function check() {
    fullHeight = Math.max(fullHeight, height())
    const isTyping = !!document.activeElement?.matches('input, textarea')
    onChange(isTyping && height() < 0.8 * fullHeight)
  }
  window.addEventListener('resize', check)
  return () => window.removeEventListener('resize', check)
}
