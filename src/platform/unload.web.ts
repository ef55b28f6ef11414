/** Lets the browser ask before the page is closed or loaded again, until the answer is called. */
export function askBeforeUnload() {
  const ask = (event: Event) => event.preventDefault()
  window.addEventListener('beforeunload', ask)
  return () => window.removeEventListener('beforeunload', ask)
}
