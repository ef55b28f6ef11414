/** Waits until the page has been drawn. A hidden page is never drawn, and may be closed at any moment. */
export async function nextFrame() {
  if (document.hidden) return
  await new Promise<void>((resolve) => {
    requestAnimationFrame(() => setTimeout(resolve))
    setTimeout(resolve, 100)
  })
}
