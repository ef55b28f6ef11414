/**
 * Waits until the page has been drawn. Doesn't wait if the page is hidden: it isn't drawn then, and may be
 * closed at any moment.
 */
export async function nextFrame() {
  if (document.hidden) return
  await new Promise<void>((resolve) => {
    requestAnimationFrame(() => setTimeout(resolve))
    setTimeout(resolve, 100)
  })
}
