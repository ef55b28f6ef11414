import type { Locator, Page } from '@playwright/test'

/** Taps the same place twice, even if the first tap has opened something else there. */
export async function tapTwice(page: Page, target: Locator) {
  // Waits until the target has stopped moving.
  await target.click({ trial: true })
  const box = await target.boundingBox()
  if (!box) throw new Error('The target of the tap is out of view.')
  const tap = () => page.touchscreen.tap(box.x + box.width / 2, box.y + box.height / 2)
  // The second tap doesn't wait for the first one, which may take longer on a busy page.
  const first = tap()
  await page.waitForTimeout(150)
  await Promise.all([first, tap()])
}
