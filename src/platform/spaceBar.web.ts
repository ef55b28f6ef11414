const CHOICES = '[role=radio], [role=checkbox], [role=switch], [role=tab]'

/** Lets the space bar also press radio buttons, checkboxes, switches and tabs, as is usual in browsers. */
export function pressWithSpaceBar() {
  document.addEventListener('keydown', (event) => {
    const { key, target, repeat } = event
    if (key !== ' ' || !(target instanceof HTMLElement) || !target.matches(CHOICES)) return
    event.preventDefault()
    if (!repeat) target.click()
  })
}
