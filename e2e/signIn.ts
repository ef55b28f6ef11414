import { expect, type Page } from '@playwright/test'
import { sampleLogin } from '../sandbox/users'

/** Signs in on the login form that is open. Every sample user has the same password. */
export async function signIn(page: Page, phone = sampleLogin.phone) {
  // If the device remembers an account, the form already asks for the password.
  const byPassword = page.getByRole('button', { name: '密码登录' })
  const byCode = page.getByRole('button', { name: '验证码登录' })
  await expect(byPassword.or(byCode), 'a login form is open').toBeVisible({
    timeout: 20_000,
  })
  if (await byPassword.isVisible()) await byPassword.click()
  await page.getByLabel('手机号').fill(phone)
  const password = page.getByLabel('密码', { exact: true })
  await password.fill(sampleLogin.password)
  // The page behind the login dialog may have a button with this name, too.
  await page.getByRole('button', { name: '登录', exact: true }).last().click()
  await page.getByRole('button', { name: '同意', exact: true }).click()
  // The form stays open until the response has arrived.
  await password.waitFor({ state: 'detached' })
}
