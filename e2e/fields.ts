import type { Locator, Page } from '@playwright/test'
import { expect } from './test'

/** Turns the columns of a wheel to these rows. */
export async function turn(page: Page, field: RegExp, ...rows: string[]) {
  await page.getByRole('button', { name: field }).click()
  for (const [index, row] of rows.entries()) {
    const column = page.getByRole('dialog').getByRole('slider').nth(index)
    await column.getByText(row, { exact: true }).click()
    await expect(column).toHaveAttribute('aria-valuetext', row)
  }
  await page.getByRole('button', { name: /^(确定|完成)$/ }).click()
}

export async function draw(page: Page, paper: Locator) {
  const { x, y } = (await paper.boundingBox()) ?? { x: 0, y: 0 }
  await page.mouse.move(x + 80, y + 200)
  await page.mouse.down()
  await page.mouse.move(x + 240, y + 320, { steps: 5 })
  await page.mouse.up()
}
