import type { Locator, Page } from '@playwright/test'

/** A finger taps one place twice, whatever the first tap has brought there. */
export async function tapTwice(page: Page, target: Locator) {
  // What has just come may still move.
  await target.click({ trial: true })
  const box = await target.boundingBox()
  if (!box) throw new Error('What is to be tapped is out of view.')
  const tap = () => page.touchscreen.tap(box.x + box.width / 2, box.y + box.height / 2)
  // The second one waits for no page, however busy the first one has made it.
  const first = tap()
  await page.waitForTimeout(150)
  await Promise.all([first, tap()])
}
