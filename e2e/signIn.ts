import { expect, type Page } from '@playwright/test'
import { sampleLogin } from '../sandbox/users'

/** Signs in on the login form that is open. Every sample user has the same password. */
export async function signIn(page: Page, phone = sampleLogin.phone) {
  // A device that remembers an account asks for its password at once.
  const byPassword = page.getByRole('button', { name: '密码登录' })
  const byCode = page.getByRole('button', { name: '验证码登录' })
  await expect(byPassword.or(byCode), 'a login form is open').toBeVisible({
    timeout: 20_000,
  })
  if (await byPassword.isVisible()) await byPassword.click()
  await page.getByLabel('手机号').fill(phone)
  const password = page.getByLabel('密码', { exact: true })
  await password.fill(sampleLogin.password)
  // The page below may offer it, too.
  await page.getByRole('button', { name: '登录', exact: true }).last().click()
  await page.getByRole('button', { name: '同意', exact: true }).click()
  // The form stays until the platform has answered.
  await password.waitFor({ state: 'detached' })
}
