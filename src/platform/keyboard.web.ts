/**
 * Browsers don't speak of the keyboard. Some leave the page as high as it is, and the keyboard covers
 * its foot; in the others the page is much lower while something is typed.
 */
export function onKeyboard(tell: (isUp: boolean) => void): () => void {
  const height = () => document.documentElement.clientHeight
  let whole = height()
  function look() {
    whole = Math.max(whole, height())
    const isTyping = !!document.activeElement?.matches('input, textarea')
    tell(isTyping && height() < 0.8 * whole)
  }
  window.addEventListener('resize', look)
  return () => window.removeEventListener('resize', look)
}
