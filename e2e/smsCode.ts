import type { Page } from '@playwright/test'
import { sampleLogin } from '../sandbox/users'
import { expect } from './test'

/** Returns the last code that the local platform has sent to a phone. */
export async function lastSmsCode(page: Page, phone = sampleLogin.phone) {
  const reply = await page.request.get(`/sandbox/code/${phone}`)
  return String(await reply.json())
}

type Captcha = { canvasSrc: string; blockTargetX: string }

export async function nextCaptcha(page: Page): Promise<Captcha> {
  const reply = await page.waitForResponse('**/getCaptcha')
  return (await reply.json()).data
}

/** Drags the missing piece of the picture to its place, or `error` pixels too far. */
export async function solveCaptcha(page: Page, { canvasSrc, blockTargetX }: Captcha, error = 0) {
  // The slider doesn't move before the picture has loaded.
  await page.locator(`img[src="${canvasSrc}"]`).waitFor({ state: 'attached' })
  const slider = page.getByLabel('滑块')
  await slider.hover({ position: { x: 20, y: 20 } })
  await page.mouse.down()
  await page.mouse.move(100, 500)
  const { x = 0, y = 0 } = (await slider.boundingBox()) ?? {}
  await page.mouse.move(x + 20 + Number(blockTargetX) + error, y + 20, { steps: 5 })
  await page.mouse.up()
}

export async function askForCode(page: Page) {
  const captcha = nextCaptcha(page)
  await page.getByRole('button', { name: '获取验证码' }).click()
  await solveCaptcha(page, await captcha)
  await expect(page.getByText(/秒后重发/)).toBeVisible()
}
