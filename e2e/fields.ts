/*
 * Operates two inputs that fill() can't: wheel pickers and a signature area.
 */
import type { Locator, Page } from '@playwright/test'
import { expect } from './test'

/** Opens a picker with wheels, chooses a row on each wheel, and confirms. */
export async function fillPicker(page: Page, field: RegExp, ...rows: string[]) {
  await page.getByRole('button', { name: field }).click()
  for (const [index, row] of rows.entries()) {
    const column = page.getByRole('dialog').getByRole('slider').nth(index)
    await column.getByText(row, { exact: true }).click()
    // Wait for the wheel to report this row before the next wheel or the confirm button is
    // touched.
    await expect(column).toHaveAttribute('aria-valuetext', row)
  }
  await page.getByRole('button', { name: /^(确定|完成)$/ }).click()
}

export async function drawSignature(page: Page, area: Locator) {
  // Without a box, the stroke runs from (80, 200) to (240, 320) of the page.
  const { x, y } = (await area.boundingBox()) ?? { x: 0, y: 0 }
  await page.mouse.move(x + 80, y + 200)
  await page.mouse.down()
  await page.mouse.move(x + 240, y + 320, { steps: 5 })
  await page.mouse.up()
}
