/** Waits until the page has been drawn. One out of sight isn't, and may be closed at any moment. */
export async function nextFrame() {
  if (document.hidden) return
  await new Promise<void>((resolve) => {
    requestAnimationFrame(() => setTimeout(resolve))
    setTimeout(resolve, 100)
  })
}
