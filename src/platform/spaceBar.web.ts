const CHOICES = '[role=radio], [role=checkbox], [role=switch], [role=tab]'

/** The space bar presses buttons, and everywhere in a browser also what one chooses. */
export function pressWithSpaceBar() {
  document.addEventListener('keydown', (event) => {
    const { key, target, repeat } = event
    if (key !== ' ' || !(target instanceof HTMLElement) || !target.matches(CHOICES)) return
    event.preventDefault()
    if (!repeat) target.click()
  })
}
