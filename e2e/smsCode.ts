import type { Page } from '@playwright/test'
import { sampleLogin } from '../sandbox/users'
import { expect } from './test'

/** The last code that the platform sent to a phone. */
export async function codeFor(page: Page, number = sampleLogin.phone) {
  const reply = await page.request.get(`/sandbox/code/${number}`)
  return String(await reply.json())
}

type Captcha = { canvasSrc: string; blockTargetX: string }

export async function nextCaptcha(page: Page): Promise<Captcha> {
  const reply = await page.waitForResponse('**/getCaptcha')
  return (await reply.json()).data
}

/** Drags the missing piece of the picture to its place, or so far beside it. */
export async function drag(page: Page, { canvasSrc, blockTargetX }: Captcha, beside = 0) {
  // Nothing moves before the picture is there.
  await page.locator(`img[src="${canvasSrc}"]`).waitFor({ state: 'attached' })
  const slider = page.getByLabel('滑块')
  await slider.hover({ position: { x: 20, y: 20 } })
  await page.mouse.down()
  await page.mouse.move(100, 500)
  const { x = 0, y = 0 } = (await slider.boundingBox()) ?? {}
  await page.mouse.move(x + 20 + Number(blockTargetX) + beside, y + 20, { steps: 5 })
  await page.mouse.up()
}

export async function askForCode(page: Page) {
  const captcha = nextCaptcha(page)
  await page.getByRole('button', { name: '获取验证码' }).click()
  await drag(page, await captcha)
  await expect(page.getByText(/秒后重发/)).toBeVisible()
}
