import { expect, test } from './test'

test('the welcome pictures greet a newcomer once, then the app opens on the Home tab', async ({
  page,
}) => {
  const home = page.getByText('首页').first()
  await page.goto('/')
  await page.getByRole('button', { name: '立即体验' }).click()
  await expect(home).toBeVisible()
  await page.reload()
  await expect(home).toBeVisible()
})
